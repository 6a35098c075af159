namespace Framework;

/// <summary>How merged models are drawn.</summary>
/// <param name="NewMaterial">The material of the merged model; null for that of its sources.</param>
public sealed record RendererSettings(Material? NewMaterial = null);

/// <summary>How merged models are drawn whose sources have a certain material.</summary>
public sealed record MaterialRendererSettings(Material TargetMaterial, RendererSettings Settings);
