namespace Engine;

/// <summary>Generates random numbers. The same seed or state gives the same numbers on every machine.</summary>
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
    /// Starts a sequence of random numbers from a seed. When the result is disposed of, the previous sequence continues where it was
    /// interrupted.
    /// </summary>
    public static SeedScope WithSeed(int seed)
    {
        var scope = new SeedScope(State);
        State = (ulong)seed;
        return scope;
    }

    /// <summary>
    /// Starts a new sequence of random numbers for visual effects, which ends when the result is disposed of. So the effects do not
    /// influence the random numbers of the game itself.
    /// </summary>
    public static SeedScope ForCosmetics() => WithSeed(++CosmeticSeed.Value);

    public readonly struct SeedScope(ulong previousState) : IDisposable
    {
        public void Dispose() => State = previousState;
    }

    /// <summary>
    /// Returns a random number from <c>from</c> (included) to <c>below</c> (excluded), or <c>from</c> if <c>below</c> is not greater.
    /// </summary>
    public static int Range(int from, int below)
    {
        if (below <= from) return from;
        return (int)(from + (long)((UInt128)Next() * (ulong)((long)below - from) >> 64));
    }

    /// <summary>Returns a random number between both ends, which are included.</summary>
    public static float Range(float from, float to) => (float)(from + (to - (double)from) * ZeroToOne);

    /// <summary>A random number from 0 to 1, both included.</summary>
    public static double ZeroToOne => (Next() >> 11) / (double)((1UL << 53) - 1);

    /// <summary>Returns 64 random bits. They are calculated from a counter, so the results only repeat after 2⁶⁴ calls.</summary>
    static ulong Next()
    {
        ulong x = ThisRun.Value += 0x9E3779B97F4A7C15;
        x = (x ^ x >> 30) * 0xBF58476D1CE4E5B9;
        x = (x ^ x >> 27) * 0x94D049BB133111EB;
        return x ^ x >> 31;
    }
}
