using System.Numerics;

namespace Framework;

public interface IWeightedItem
{
    float Weight { get; }
}

/// <summary>
/// Functions for random choices and random numbers. Methods with a parameter <c>customRng</c> use the <see cref="GlobalRng"/> if that
/// parameter is null.
/// </summary>
public static partial class RandomHelper
{
    static readonly PerRun<Random> System = new(NewSystemRng);
    static readonly PerRun<IRandom> Global = new(() => new EngineRandom());

    public static Random SystemRng => System.Value;

    public static IRandom GlobalRng => Global.Value;

    /// <param name="rng">The new global random generator; null restores the default one.</param>
    public static void SetGlobalRng(IRandom? rng) => Global.Value = rng ?? new EngineRandom();

    public static IRandom GlobalRNGIfNull(this IRandom? rng) => rng ?? GlobalRng;

    /// <summary>
    /// Creates a random generator. Its seed comes from <see cref="Chance"/>, so that runs of the game with the same seed get the same
    /// numbers.
    /// </summary>
    internal static Random NewSystemRng() => new(Chance.Range(0, int.MaxValue));

    /// <summary>Returns a random number from <paramref name="min"/> to below <paramref name="max"/>.</summary>
    public static long RandomRange(long min, long max) => min + (long)(SystemRng.NextDouble() * (max - min));

    public static int RandomRange(int min, int max) => SystemRng.Next(min, max);

    /// <returns>A random index whose probability is in proportion to its weight, or -1 if there are no weights.</returns>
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

    /// <returns>A random item whose probability is in proportion to its weight, or the default value if the list is null or
    /// empty.</returns>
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

    /// <summary>Splits an amount into random parts, whose sum is the amount.</summary>
    public static int[] RandomValueDistribution(int value, int bucketCount, IRandom? customRng = null)
    {
        var rng = customRng.GlobalRNGIfNull();
        float[] draws = new float[bucketCount];
        float sum = 0;
        for (int i = 0; i < bucketCount; i++) sum += draws[i] = rng.NextFloat();
        int[] parts = new int[bucketCount];
        int rest = value, last = bucketCount - 1;
        for (int i = 0; i < last && sum > 0; i++)
        {
            parts[i] = Math.Min((int)MathF.Round(draws[i] / sum * value), rest); // because of rounding, the parts could add up to more than the amount
            rest -= parts[i];
        }
        if (bucketCount > 0) parts[last] = rest;
        return parts;
    }

    public static float NextGaussian(float mu = 0, float sigma = 1) => GlobalRng.NextGaussian(mu, sigma);

    /// <summary>
    /// Returns a random number from a normal distribution with the mean <paramref name="mu"/> and the deviation <paramref name="sigma"/>.
    /// </summary>
    public static float NextGaussian(this IRandom r, float mu = 0, float sigma = 1)
    {
        float first;
        do first = r.NextFloat();
        while (first == 0); // 0 has no logarithm
        return mu + MathF.Sqrt(-2 * MathF.Log(first)) * MathF.Sin(r.NextFloat() * MathF.Tau) * sigma;
    }

    /// <summary>Returns a random point on the sphere with the radius 1. All points are equally likely.</summary>
    public static void NextSphericalRandom(out Vector3 point)
    {
        do point = new(NextGaussian(), NextGaussian(), NextGaussian());
        while (point == Vector3.Zero);
        point /= point.Length();
    }
}
