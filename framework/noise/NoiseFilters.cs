using System.Numerics;

namespace Framework;

/// <summary>The height of a landscape at each point.</summary>
public interface INoiseFilter
{
    /// <summary>The height above which no point lies.</summary>
    float MaxPossibleValue { get; }

    float Evaluate(Vector3 point);
}

public static class NoiseFilterFactory
{
    /// <param name="seed">In place of the one in the settings.</param>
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

    public float MaxPossibleValue => Pile(null);

    public float Evaluate(Vector3 point) => Pile(point);

    /// <param name="noise">From about -1 to 1.</param>
    /// <returns>At most 1.</returns>
    protected abstract float HeightOf(float noise);

    /// <summary>How much the next layer counts where this one is so high.</summary>
    protected abstract float WeightAbove(float height);

    /// <param name="point">None for the highest there can be.</param>
    float Pile(Vector3? point)
    {
        float sum = 0, roughness = settings.BaseRoughness, amplitude = 1, weight = 1;
        for (int layer = 0; layer < settings.NumLayers; layer++)
        {
            float height = weight * (point is { } position ? HeightAt(position * roughness + settings.Center) : 1);
            sum += height * amplitude;
            weight = WeightAbove(height);
            roughness *= settings.Roughness;
            amplitude *= settings.Persistence;
        }
        return MathF.Max(0, sum - settings.MinValue) * settings.Strength;
    }

    float HeightAt(Vector3 position) => HeightOf(_noise.Evaluate(position.X, position.Y, position.Z));
}

/// <summary>Noise that makes round hills.</summary>
public sealed class SimpleNoiseFilter(SimpleNoiseSettings settings, int? seed = null) : ANoiseFilter(settings, seed)
{
    protected override float HeightOf(float noise) => (noise + 1) / 2;

    protected override float WeightAbove(float height) => 1;
}

/// <summary>Sharp ridges, rougher the higher they are.</summary>
public sealed class RigidNoiseFilter(RigidNoiseSettings settings, int? seed = null) : ANoiseFilter(settings, seed)
{
    protected override float HeightOf(float noise) => (1 - MathF.Abs(noise)) * (1 - MathF.Abs(noise));

    protected override float WeightAbove(float height) => MathHelper.Saturate(height * settings.WeightMultiplier);
}
