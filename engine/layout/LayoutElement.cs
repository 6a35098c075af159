using System.Numerics;

namespace Engine;

/// <summary>
/// Tells the row, column or fitter how much room its object needs. Where a size is below 0, the text or the group on the object tells.
/// </summary>
public sealed class LayoutElement : Component
{
    static readonly Vector2 Unset = new(-1);

    Vector2 _minSize = Unset, _preferredSize = Unset, _flexibleSize = Unset;

    /// <summary>Given however little room there is.</summary>
    public Vector2 MinSize { get => _minSize; set => Change(ref _minSize, value); }
    public Vector2 PreferredSize { get => _preferredSize; set => Change(ref _preferredSize, value); }

    /// <summary>Its share of the room that is left over.</summary>
    public Vector2 FlexibleSize { get => _flexibleSize; set => Change(ref _flexibleSize, value); }

    void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        ObjectOrNull?.SizeChanged();
    }
}
