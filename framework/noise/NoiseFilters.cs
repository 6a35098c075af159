using System.Numerics;

namespace Framework;

/// <summary>Computes the height of a landscape at each point.</summary>
public interface INoiseFilter
{
    /// <summary>The greatest height that the landscape can have.</summary>
    float MaxPossibleValue { get; }

    float Evaluate(Vector3 point);
}

public static class NoiseFilterFactory
{
    /// <param name="seed">The seed of the noise; null for the one in the settings.</param>
    public static INoiseFilter? CreateNoiseFilter(ABaseNoiseSettings? settings, int? seed = null) => settings switch
    {
        SimpleNoiseSettings simple => new SimpleNoiseFilter(simple, seed),
        RigidNoiseSettings rigid => new RigidNoiseFilter(rigid, seed),
        _ => null,
    };
}

public abstract class ANoiseFilter(ABaseNoiseSettings settings, int? seed) : INoiseFilter
{
    readonly Noise _noise = new(seed ?? settings.Seed);

    public float MaxPossibleValue => SumLayers(null);

    public float Evaluate(Vector3 point) => SumLayers(point);

    /// <param name="noise">The noise value, from about -1 to 1.</param>
    /// <returns>The height of the landscape for this noise value, at most 1.</returns>
    protected abstract float GetHeight(float noise);

    /// <summary>Returns the weight of the next layer of noise at a point where this layer has the given height.</summary>
    protected abstract float GetNextWeight(float height);

    /// <summary>Returns the height of a landscape, which is the sum of several layers of noise.</summary>
    /// <param name="point">The point at which the height is computed; null to get the greatest possible height.</param>
    float SumLayers(Vector3? point)
    {
        float sum = 0, roughness = settings.BaseRoughness, amplitude = 1, weight = 1;
        for (int layer = 0; layer < settings.NumLayers; layer++)
        {
            float height = weight * (point is { } position ? HeightAt(position * roughness + settings.Center) : 1);
            sum += height * amplitude;
            weight = GetNextWeight(height);
            roughness *= settings.Roughness;
            amplitude *= settings.Persistence;
        }
        return MathF.Max(0, sum - settings.MinValue) * settings.Strength;
    }

    float HeightAt(Vector3 position) => GetHeight(_noise.Evaluate(position.X, position.Y, position.Z));
}

/// <summary>Noise that forms round hills.</summary>
public sealed class SimpleNoiseFilter(SimpleNoiseSettings settings, int? seed = null) : ANoiseFilter(settings, seed)
{
    protected override float GetHeight(float noise) => (noise + 1) / 2;

    protected override float GetNextWeight(float height) => 1;
}

/// <summary>Noise that forms sharp ridges, which are rougher where they are higher.</summary>
public sealed class RigidNoiseFilter(RigidNoiseSettings settings, int? seed = null) : ANoiseFilter(settings, seed)
{
    protected override float GetHeight(float noise) => (1 - MathF.Abs(noise)) * (1 - MathF.Abs(noise));

    protected override float GetNextWeight(float height) => MathHelper.Saturate(height * settings.WeightMultiplier);
}
