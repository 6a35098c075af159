using System.Numerics;

namespace Engine;

/// <summary>
/// Tells the row, column or fitter how much room its object needs. Where a size is below 0, the text or the group on the object tells.
/// </summary>
public sealed class LayoutElement : Component
{
    static readonly Vector2 Unset = new(-1);

    /// <summary>Given however little room there is.</summary>
    public Vector2 MinSize { get; set; } = Unset;
    public Vector2 PreferredSize { get; set; } = Unset;

    /// <summary>Its share of the room that is left over.</summary>
    public Vector2 FlexibleSize { get; set; } = Unset;
}
