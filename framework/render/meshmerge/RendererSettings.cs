namespace Framework;

/// <summary>How to draw a model that was combined from several others.</summary>
/// <param name="NewMaterial">The material of the combined model; null for the material of the models from which it was made.</param>
public sealed record RendererSettings(Material? NewMaterial = null);

/// <summary>Defines how to draw merged models if their source models have a certain material.</summary>
public sealed record MaterialRendererSettings(Material TargetMaterial, RendererSettings Settings);
