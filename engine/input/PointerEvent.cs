using System.Numerics;

namespace Engine;

/// <summary>
/// The state of the pointer, as event handlers receive it. <see cref="Pointer"/> uses one object for a whole press, and updates it in each
/// frame before the handlers are called. A handler may change the position, the hovered objects and <see cref="Used"/> for the handlers
/// that are called after it.
/// </summary>
public class PointerEvent
{
    /// <summary>The position of the pointer in units of the 720 × 1280 layout, from the lower left corner of the screen.</summary>
    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; set; }

    /// <summary>How far the pointer has moved since the last frame, in units of the 720 × 1280 layout.</summary>
    public Vector2 Movement { get; set; }

    /// <summary>How many notches the mouse wheel was turned since the last frame. Positive numbers mean away from the player.</summary>
    public float Wheel { get; set; }

    public Camera PressCamera { get; set; } = Camera.Main;

    /// <summary>
    /// The topmost object under the pointer, followed by its parents. Event handlers and simulated pointers can set other objects.
    /// </summary>
    public List<SceneObject> Hovered { get; set; } = [];
    public bool Used { get; set; }

    internal Press? Press { private get; set; }

    public void Use() => Used = true;

    /// <summary>
    /// Cancels the press to which this event belongs, so that it causes no click. The handlers of the release and of the end of a drag are
    /// still called, with <see cref="Used"/> set.
    /// </summary>
    public void Cancel() => Press?.Cancel();
}
