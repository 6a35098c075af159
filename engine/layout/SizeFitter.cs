namespace Engine;

/// <summary>
/// Gives its object the preferred size of the text, layout group or <see cref="LayoutElement"/> on it, unless a row or column already sets
/// the object's size.
/// </summary>
public sealed class SizeFitter : LayoutPart
{
    public bool FitsWidth { get; init; } = true;
    public bool FitsHeight { get; init; } = true;

    internal bool Fits(int axis) => axis == 0 ? FitsWidth : FitsHeight;
}
