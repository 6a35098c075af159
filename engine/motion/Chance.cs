namespace Engine;

/// <summary>The run's random numbers. The same seed or state gives the same numbers on every machine.</summary>
public static class Chance
{
    static readonly PerRun<ulong> ThisRun = new(() => Run.Current.Options.Seed ?? (ulong)Run.Current.Options.Time.GetTimestamp());

    static readonly PerRun<int> Looks = new();

    /// <summary>Can be kept and set again to repeat what followed.</summary>
    public static ulong State
    {
        get => ThisRun.Value;
        set => ThisRun.Value = value;
    }

    /// <summary>Draws from a seed until the result is disposed of. Then all goes on as if nothing had been drawn.</summary>
    public static SeedScope WithSeed(int seed)
    {
        var interlude = new SeedScope(State);
        State = (ulong)seed;
        return interlude;
    }

    /// <summary>For what only looks different: other numbers each time, and the game's own stay as they are.</summary>
    public static SeedScope ForCosmetics() => WithSeed(++Looks.Value);

    public readonly struct SeedScope(ulong before) : IDisposable
    {
        public void Dispose() => State = before;
    }

    /// <summary>From the first number on, below the second.</summary>
    public static int Range(int from, int below)
    {
        if (below <= from) return from;
        return (int)(from + (long)((UInt128)Next() * (ulong)((long)below - from) >> 64));
    }

    /// <summary>A number between the ends, which can come themselves.</summary>
    public static float Range(float from, float to) => (float)(from + (to - (double)from) * ZeroToOne);

    /// <summary>From 0 to 1, both included.</summary>
    public static double ZeroToOne => (Next() >> 11) / (double)((1UL << 53) - 1);

    /// <summary>Counts up and stirs: every state is a good one, and the generator never runs into a short circle.</summary>
    static ulong Next()
    {
        ulong x = ThisRun.Value += 0x9E3779B97F4A7C15;
        x = (x ^ x >> 30) * 0xBF58476D1CE4E5B9;
        x = (x ^ x >> 27) * 0x94D049BB133111EB;
        return x ^ x >> 31;
    }
}
