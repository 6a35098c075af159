namespace Engine;

/// <summary>
/// Makes materials such as <see cref="Material.PaintReveal"/> stretch their second texture over the area of this object, instead of over
/// each graphic below it in the tree. The edge of the paint is then a continuous line across all parts of a unit.
/// </summary>
public sealed class PaintArea : Component;
