using System.Numerics;

namespace Framework;

/// <summary>How a <see cref="INoiseFilter"/> piles up layers of noise, each finer than the one before.</summary>
public abstract class ABaseNoiseSettings : DataAsset
{
    public int Seed { get; set; } = 1234;

    /// <summary>Multiplies what comes out.</summary>
    public float Strength { get; set; } = 1;
    public int NumLayers { get; set; } = 1;

    /// <summary>How fine the first layer is, and by how much each further one is finer.</summary>
    public float BaseRoughness { get; set; } = 1;
    public float Roughness { get; set; } = 2;

    /// <summary>The height of a layer, as a share of the one before.</summary>
    public float Persistence { get; set; } = 0.5f;
    public Vector3 Center { get; set; }

    /// <summary>What lies lower is cut off, and all else sinks by it.</summary>
    public float MinValue { get; set; }
}

/// <summary>Settings for round hills.</summary>
public sealed class SimpleNoiseSettings : ABaseNoiseSettings;

/// <summary>Settings for sharp ridges.</summary>
public sealed class RigidNoiseSettings : ABaseNoiseSettings
{
    /// <summary>How much of a finer layer stays where the one before is low.</summary>
    public float WeightMultiplier { get; set; } = 0.8f;
}

/// <summary>One sheet of a landscape.</summary>
public sealed record NoiseLayer
{
    public bool Enabled { get; init; } = true;

    /// <summary>It rises only where the first layer does.</summary>
    public bool UseFirstLayerAsMask { get; init; }
    public ABaseNoiseSettings? NoiseSettings { get; init; }

    /// <param name="seed">In place of the one in the settings.</param>
    public INoiseFilter? GetNoiseFilter(int? seed = null) => NoiseFilterFactory.CreateNoiseFilter(NoiseSettings, seed);
}
