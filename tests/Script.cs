namespace Tests;

/// <summary>
/// A random number generator that returns the given numbers, from 0 to 1, in this order. After the last, it starts again with the first.
/// </summary>
public sealed class Script(params float[] draws) : IRandom
{
    int _next;

    public float Next() => draws[_next++ % draws.Length];
    public bool NextBool() => Next() >= 0.5f;
    public int NextInt() => NextInt(int.MaxValue);
    public int NextInt(int max) => NextInt(0, max);
    public int NextInt(int min, int max) => min + (int)(Next() * (max - min));
    public float NextFloat() => Next();
    public float NextFloat(float max) => Next() * max;
    public float NextFloat(float min, float max) => min + Next() * (max - min);
}
