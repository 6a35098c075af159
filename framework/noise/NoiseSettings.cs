using System.Numerics;

namespace Framework;

/// <summary>Settings of a <see cref="INoiseFilter"/>, which adds up layers of noise, each finer than the one before.</summary>
public abstract class ABaseNoiseSettings : DataAsset
{
    public int Seed { get; set; } = 1234;

    /// <summary>A factor for the resulting height.</summary>
    public float Strength { get; set; } = 1;
    public int NumLayers { get; set; } = 1;

    /// <summary>
    /// The frequency of the first layer. <see cref="Roughness"/> is the factor by which each further layer has a higher one.
    /// </summary>
    public float BaseRoughness { get; set; } = 1;
    public float Roughness { get; set; } = 2;

    /// <summary>The height of each layer, as a fraction of the height of the layer before.</summary>
    public float Persistence { get; set; } = 0.5f;
    public Vector3 Center { get; set; }

    /// <summary>The height that becomes 0. It is subtracted everywhere, and lower points become 0 as well.</summary>
    public float MinValue { get; set; }
}

/// <summary>Settings of noise that forms round hills.</summary>
public sealed class SimpleNoiseSettings : ABaseNoiseSettings;

/// <summary>Settings of noise that forms sharp ridges.</summary>
public sealed class RigidNoiseSettings : ABaseNoiseSettings
{
    /// <summary>How strongly the height of a layer weights the next, finer one. Lower values smooth the low areas.</summary>
    public float WeightMultiplier { get; set; } = 0.8f;
}

/// <summary>A layer of a landscape.</summary>
public sealed record NoiseLayer
{
    public bool Enabled { get; init; } = true;

    /// <summary>Whether this layer only raises the ground where the first layer does.</summary>
    public bool UseFirstLayerAsMask { get; init; }
    public ABaseNoiseSettings? NoiseSettings { get; init; }

    /// <param name="seed">Replaces the seed in the settings.</param>
    public INoiseFilter? GetNoiseFilter(int? seed = null) => NoiseFilterFactory.CreateNoiseFilter(NoiseSettings, seed);
}
