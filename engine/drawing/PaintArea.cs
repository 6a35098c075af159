namespace Engine;

/// <summary>
/// Stretches the maps of materials such as <see cref="Material.PaintReveal"/> over its object's area, instead of over each single graphic
/// below. The paint then ends at the same line on all layers of a unit.
/// </summary>
public sealed class PaintArea : Component;
