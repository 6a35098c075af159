namespace Framework;

/// <summary>Random numbers from <see cref="Chance"/>, the random generator of the engine. Floats can equal their upper bound.</summary>
public sealed class EngineRandom : IRandom
{
    public float Next() => NextFloat();
    public bool NextBool() => NextInt(2) == 1;
    public int NextInt() => NextInt(int.MaxValue);
    public int NextInt(int max) => NextInt(0, max);
    public int NextInt(int min, int max) => Chance.Range(min, max);
    public float NextFloat() => NextFloat(1);
    public float NextFloat(float max) => NextFloat(0, max);
    public float NextFloat(float min, float max) => Chance.Range(min, max);
}
