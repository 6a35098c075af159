namespace Engine;

/// <summary>
/// Stretches the texture "_BlendMap" of <see cref="Material.PaintReveal"/>, and similar textures of other materials, over the area of this
/// object instead of each single graphic below it in the tree. The edge of the paint is then a continuous line across all parts of a unit.
/// </summary>
public sealed class PaintArea : Component;
