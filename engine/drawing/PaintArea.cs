namespace Engine;

/// <summary>
/// Stretches the maps of materials such as <see cref="Material.PaintReveal"/> over its object's area, instead of over each single graphic
/// below. All layers of a unit are then painted in step.
/// </summary>
public sealed class PaintArea : Component;
