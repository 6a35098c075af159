namespace Engine;

/// <summary>The random numbers of the game. The same seed or state gives the same numbers on every machine.</summary>
public static class Chance
{
    static readonly PerRun<ulong> ThisRun = new(() => Run.Current.Options.Seed ?? (ulong)Run.Current.Options.Time.GetTimestamp());

    static readonly PerRun<int> CosmeticSeed = new();

    /// <summary>The state of the random number generator. Restoring an earlier state repeats the numbers that followed it.</summary>
    public static ulong State
    {
        get => ThisRun.Value;
        set => ThisRun.Value = value;
    }

    /// <summary>
    /// Bases the random numbers on a seed until the result is disposed of. Then the previous sequence continues as if nothing had been
    /// drawn.
    /// </summary>
    public static SeedScope WithSeed(int seed)
    {
        var scope = new SeedScope(State);
        State = (ulong)seed;
        return scope;
    }

    /// <summary>
    /// Provides separate random numbers for visual effects, new ones at each call, until the result is disposed of. The random numbers of
    /// the game itself are not affected.
    /// </summary>
    public static SeedScope ForCosmetics() => WithSeed(++CosmeticSeed.Value);

    public readonly struct SeedScope(ulong previousState) : IDisposable
    {
        public void Dispose() => State = previousState;
    }

    /// <summary>Returns a random number from <c>from</c> (included) to <c>below</c> (excluded).</summary>
    public static int Range(int from, int below)
    {
        if (below <= from) return from;
        return (int)(from + (long)((UInt128)Next() * (ulong)((long)below - from) >> 64));
    }

    /// <summary>Returns a random number between both ends, which are included.</summary>
    public static float Range(float from, float to) => (float)(from + (to - (double)from) * ZeroToOne);

    /// <summary>A random number from 0 to 1, both included.</summary>
    public static double ZeroToOne => (Next() >> 11) / (double)((1UL << 53) - 1);

    /// <summary>
    /// Returns 64 random bits that are calculated from a counter. So every number is a valid state, and the results do not repeat early.
    /// </summary>
    static ulong Next()
    {
        ulong x = ThisRun.Value += 0x9E3779B97F4A7C15;
        x = (x ^ x >> 30) * 0xBF58476D1CE4E5B9;
        x = (x ^ x >> 27) * 0x94D049BB133111EB;
        return x ^ x >> 31;
    }
}
