/*
 * Adapts a .NET generator to IRandom; the constructors differ only in whether that generator is
 * passed in, seeded by the caller or seeded from Chance.
 */
namespace Framework;

/// <summary>Random numbers from a <see cref="Random"/> of .NET.</summary>
public sealed class SystemRandom(Random randomInstance) : IRandom
{
    public SystemRandom(int seed) : this(new Random(seed)) { }

    public SystemRandom() : this(RandomHelper.NewSystemRng()) { }

    public float Next() => NextFloat();
    public bool NextBool() => NextInt(2) == 1;
    public int NextInt() => randomInstance.Next();
    public int NextInt(int max) => randomInstance.Next(max);
    public int NextInt(int min, int max) => randomInstance.Next(min, max);
    /// <summary>
    /// The cast can round a double just below 1 up to 1.
    /// </summary>
    public float NextFloat() => (float)randomInstance.NextDouble();
    public float NextFloat(float max) => (float)(randomInstance.NextDouble() * max);
    public float NextFloat(float min, float max) => min + (max - min) * NextFloat();
}
