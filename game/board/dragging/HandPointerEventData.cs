using System.Numerics;

namespace Game;

/// <summary>What a hand does that plays by itself. To the board it is a pointer like any other.</summary>
public sealed class HandPointerEventData : PointerEvent
{
    /// <summary>The buttons stay while it drags; else the bin takes their place as for the player.</summary>
    public bool SuppressButtonSwitching { get; init; } = true;

    /// <summary>To be called before each event.</summary>
    public void MoveTo(Vector3 position)
    {
        var before = Position;
        Position = Camera.Of(GameMode.Current?.MainCanvas.Object).WorldToScreen(position).xy;
        (Movement, Used) = (Position - before, false);
        GameMode.Current?.GetRaycastHoveredSceneObjects(this);
    }
}
