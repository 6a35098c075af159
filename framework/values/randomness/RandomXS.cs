namespace Framework;

/// <summary>
/// A small random generator whose whole state is one number: the same seed always gives the same numbers. As a struct it is copied on
/// assignment, and each copy continues by itself.
/// </summary>
public struct RandomXS : IRandom
{
    public const uint DefaultSeed = 0x6E624EB7;

    uint _state;

    public RandomXS(uint seed) => InitState(seed);

    public static RandomXS GetNewWithDefaultSeed() => new(DefaultSeed);

    public static RandomXS GetNewWithZeroCheck(uint seed) => new(seed == 0 ? DefaultSeed : seed);

    public readonly uint CurrentState => _state;

    public void InitState(uint seed = DefaultSeed)
    {
        if (seed == 0) throw new ArgumentException("Seed must be non-zero");
        _state = seed;
    }

    public float Next() => NextFloat();

    public bool NextBool() => (Step() & 1) == 1;

    public int NextInt() => (int)Below(int.MaxValue);

    public int NextInt(int max)
    {
        if (max < 0) throw new ArgumentException("max must be positive");
        return (int)Below((uint)max);
    }

    public int NextInt(int min, int max)
    {
        CheckOrder(min, max);
        return (int)(min + Below((uint)(max - min)));
    }

    public uint NextUInt() => Step() - 1;

    public uint NextUInt(uint max) => Below(max);

    public uint NextUInt(uint min, uint max)
    {
        CheckOrder(min, max);
        return min + Below(max - min);
    }

    /// <summary>Returns a float from 0 to below 1.</summary>
    public float NextFloat() => BitConverter.UInt32BitsToSingle(0x3F800000 | Step() >> 9) - 1;

    public float NextFloat(float max) => NextFloat() * max;

    public float NextFloat(float min, float max) => min + (max - min) * NextFloat();

    /// <summary>Returns a double from 0 to below 1. Advances the generator by two steps.</summary>
    public double NextDouble()
    {
        uint first = Step(), second = Step();
        return BitConverter.UInt64BitsToDouble(0x3FF00000_00000000 | (ulong)(first >> 12) << 32 | second ^ first << 20) - 1;
    }

    public double NextDouble(double max) => NextDouble() * max;

    public double NextDouble(double min, double max) => min + (max - min) * NextDouble();

    uint Below(uint max) => (uint)((ulong)Step() * max >> 32);

    static void CheckOrder(long min, long max)
    {
        if (max < min) throw new ArgumentException("min must be less than or equal to max");
    }

    /// <returns>The state of this random number generator before the step.</returns>
    uint Step()
    {
        uint state = _state;
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return state;
    }
}
