namespace Game;

/// <summary>
/// A cell next to the slots of the board that cannot contain items, such as a special offer. Its first child must have the size of a slot's
/// content, and is scaled with it.
/// </summary>
[OnComponents]
public interface ISpecialSlot
{
    SceneObject Object { get; }

    /// <summary>Special slots with a higher priority are further away from the normal slots.</summary>
    int Priority { get; }

    void SetVisible(bool visible);
    Tween FadeVisible(bool visible);
}
