namespace Framework;

/// <summary>How merged models are shown.</summary>
/// <param name="NewMaterial">In place of the one that their sources share.</param>
public sealed record RendererSettings(Material? NewMaterial = null);

/// <summary>How those are shown whose sources share a certain material.</summary>
public sealed record MaterialRendererSettings(Material TargetMaterial, RendererSettings Settings);
