using System.Numerics;

namespace Framework;

/// <summary>Settings of a <see cref="INoiseFilter"/>, which adds up layers of noise, each finer than the one before.</summary>
public abstract class ABaseNoiseSettings : DataAsset
{
    public int Seed { get; set; } = 1234;

    /// <summary>The factor by which all heights of the landscape are multiplied at the end.</summary>
    public float Strength { get; set; } = 1;
    public int NumLayers { get; set; } = 1;

    /// <summary>
    /// The frequency of the first layer of noise in a landscape: higher values put the hills closer together. The frequency of each further
    /// layer is higher by the factor <see cref="Roughness"/>.
    /// </summary>
    public float BaseRoughness { get; set; } = 1;
    public float Roughness { get; set; } = 2;

    /// <summary>The height of each layer of noise in a landscape, as a fraction of the previous layer's height.</summary>
    public float Persistence { get; set; } = 0.5f;
    public Vector3 Center { get; set; }

    /// <summary>
    /// The height by which the whole landscape is lowered before it is multiplied by <see cref="Strength"/>. Points below 0 are then raised
    /// to 0.
    /// </summary>
    public float MinValue { get; set; }
}

/// <summary>Settings of noise that forms round hills.</summary>
public sealed class SimpleNoiseSettings : ABaseNoiseSettings;

/// <summary>Settings of noise that forms sharp ridges.</summary>
public sealed class RigidNoiseSettings : ABaseNoiseSettings
{
    /// <summary>The factor for the fine details on the high parts of a landscape. Lower values make these parts smoother.</summary>
    public float WeightMultiplier { get; set; } = 0.8f;
}

/// <summary>A part of a landscape whose heights are computed from noise. A landscape can combine several such layers.</summary>
public sealed record NoiseLayer
{
    public bool Enabled { get; init; } = true;

    /// <summary>
    /// Whether this layer changes the landscape only at points where the first layer is higher than 0. The code that combines the layers
    /// has to check this.
    /// </summary>
    public bool UseFirstLayerAsMask { get; init; }
    public ABaseNoiseSettings? NoiseSettings { get; init; }

    /// <param name="seed">The seed of the noise; null for the one in the settings.</param>
    public INoiseFilter? GetNoiseFilter(int? seed = null) => NoiseFilterFactory.CreateNoiseFilter(NoiseSettings, seed);
}
