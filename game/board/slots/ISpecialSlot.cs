namespace Game;

/// <summary>
/// A cell of the board that cannot contain items, but shows something else, such as a special offer. Its first child object must be as
/// large as the content of a normal slot, because both are scaled by the same factor.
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
