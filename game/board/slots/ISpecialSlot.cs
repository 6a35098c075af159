namespace Game;

/// <summary>
/// Stands among the places of the board without being one: nothing can be put there. Its first child has the size of a place's content,
/// and grows and shrinks with that.
/// </summary>
[OnComponents]
public interface ISpecialSlot
{
    SceneObject Object { get; }

    /// <summary>The higher, the further from the places.</summary>
    int Priority { get; }

    void SetVisible(bool visible);
    Tween FadeVisible(bool visible);
}
