using System.Numerics;

namespace Framework;

public interface IWeightedItem
{
    float Weight { get; }
}

/// <summary>Random choices. They draw from the global source unless one is given.</summary>
public static partial class RandomHelper
{
    static readonly PerRun<Random> System = new(NewSystemRng);
    static readonly PerRun<IRandom> Global = new(() => new EngineRandom());

    public static Random SystemRng => System.Value;

    public static IRandom GlobalRng => Global.Value;

    /// <param name="rng">None for the run's own numbers again.</param>
    public static void SetGlobalRng(IRandom? rng) => Global.Value = rng ?? new EngineRandom();

    public static IRandom GlobalRNGIfNull(this IRandom? rng) => rng ?? GlobalRng;

    /// <summary>Seeded from the run's own numbers, so that one seed settles all.</summary>
    internal static Random NewSystemRng() => new(Chance.Range(0, int.MaxValue));

    /// <summary>From the first number on, below the second.</summary>
    public static long RandomRange(long min, long max) => min + (long)(SystemRng.NextDouble() * (max - min));

    public static int RandomRange(int min, int max) => SystemRng.Next(min, max);

    /// <returns>An index that comes as often as its weight says; -1 when there is none.</returns>
    public static int RandomWeighted(float[]? weights, IRandom? customRng = null)
    {
        if (weights == null) return -1;
        float total = 0, sum = 0;
        foreach (float weight in weights) total += weight;
        float threshold = total * customRng.GlobalRNGIfNull().NextFloat();
        for (int i = 0; i < weights.Length; i++)
            if ((sum += weights[i]) > threshold) return i;
        return weights.Length - 1;
    }

    /// <returns>An item that comes as often as its weight says; nothing from an empty list.</returns>
    public static T? RandomWeightedItem<T>(IReadOnlyList<T>? items, IRandom? customRng = null) where T : IWeightedItem
    {
        if (items is null or { Count: 0 }) return default;
        float total = 0, sum = 0;
        for (int i = 0; i < items.Count; i++) total += items[i].Weight;
        float threshold = customRng.GlobalRNGIfNull().NextFloat(0, total);
        for (int i = 0; i < items.Count; i++)
            if ((sum += items[i].Weight) > threshold) return items[i];
        return items[^1];
    }

    /// <summary>Splits an amount into random parts.</summary>
    public static int[] RandomValueDistribution(int value, int bucketCount, IRandom? customRng = null)
    {
        var rng = customRng.GlobalRNGIfNull();
        float[] draws = new float[bucketCount];
        float sum = 0;
        for (int i = 0; i < bucketCount; i++) sum += draws[i] = rng.NextFloat();
        int[] shares = new int[bucketCount];
        int rest = value, last = bucketCount - 1;
        for (int i = 0; i < last && sum > 0; i++)
        {
            shares[i] = Math.Min((int)MathF.Round(draws[i] / sum * value), rest); // rounding up must not hand out more than there is
            rest -= shares[i];
        }
        if (bucketCount > 0) shares[last] = rest;
        return shares;
    }

    public static float NextGaussian(float mu = 0, float sigma = 1) => GlobalRng.NextGaussian(mu, sigma);

    /// <summary>Normally distributed around <paramref name="mu"/>.</summary>
    public static float NextGaussian(this IRandom r, float mu = 0, float sigma = 1)
    {
        float first;
        do first = r.NextFloat();
        while (first == 0); // has no logarithm
        return mu + MathF.Sqrt(-2 * MathF.Log(first)) * MathF.Sin(r.NextFloat() * MathF.Tau) * sigma;
    }

    /// <summary>Every direction is as likely as any other; the length is 1.</summary>
    public static void NextSphericalRandom(out Vector3 point)
    {
        do point = new(NextGaussian(), NextGaussian(), NextGaussian());
        while (point == Vector3.Zero);
        point /= point.Length();
    }
}
