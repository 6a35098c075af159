using System.Numerics;

namespace Game;

/// <summary>The simulated pointer of <see cref="AutoHandController"/>, the animated hand that plays for the player.</summary>
public sealed class HandPointerEventData : PointerEvent
{
    /// <summary>Whether the buttons on the screen stay unchanged while this hand drags an item. Otherwise, the bin replaces them.</summary>
    public bool SuppressButtonSwitching { get; init; } = true;

    /// <summary>
    /// Moves the pointer to a world position, and updates the list of objects below the pointer. To be called before this
    /// <see cref="PointerEvent"/> is sent.
    /// </summary>
    public void MoveTo(Vector3 position)
    {
        var before = Position;
        Position = Camera.Of(GameMode.Current?.MainCanvas.Object).WorldToScreen(position).xy;
        Movement = Position - before;
        Used = false;
        GameMode.Current?.GetRaycastHoveredSceneObjects(this);
    }
}
