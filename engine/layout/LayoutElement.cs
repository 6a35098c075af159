using System.Numerics;

namespace Engine;

/// <summary>
/// Sets the size that its object requests from a row, column or <see cref="SizeFitter"/>. Where a value is negative, the text or layout
/// group on the object determines it.
/// </summary>
public sealed class LayoutElement : Component
{
    static readonly Vector2 Unset = new(-1);

    Vector2 _minSize = Unset, _preferredSize = Unset, _flexibleSize = Unset;

    /// <summary>The minimum size, which the object gets even if there is too little space.</summary>
    public Vector2 MinSize { get => _minSize; set => Change(ref _minSize, value); }
    public Vector2 PreferredSize { get => _preferredSize; set => Change(ref _preferredSize, value); }

    /// <summary>
    /// The weight by which the object gets a part of the remaining space. It counts as at least 1 if the group expands its children, see
    /// <see cref="LayoutGroup.ChildForceExpandWidth"/>.
    /// </summary>
    public Vector2 FlexibleSize { get => _flexibleSize; set => Change(ref _flexibleSize, value); }

    void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        ObjectOrNull?.SizeChanged();
    }
}
