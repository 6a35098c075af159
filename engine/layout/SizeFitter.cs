namespace Engine;

/// <summary>Gives its object the size that the text, group or element on it prefers.</summary>
public sealed class SizeFitter : LayoutPart
{
    public bool FitsWidth { get; init; } = true;
    public bool FitsHeight { get; init; } = true;

    internal bool Fits(int axis) => axis == 0 ? FitsWidth : FitsHeight;
}
