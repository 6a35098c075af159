using System.Numerics;

namespace Engine;

/// <summary>
/// What the pointer does. One object serves a whole press. Once a frame, before anyone is told, its place and what lies under it
/// are renewed and it counts as unused; handlers may change all three for those who are told after them.
/// </summary>
public class PointerEvent
{
    /// <summary>In units of the screen, from its lower left corner.</summary>
    public Vector2 Position { get; set; }
    public Vector2 PressPosition { get; set; }

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Movement { get; set; }

    /// <summary>Notches that the wheel turned since the last frame, away from the player is up.</summary>
    public float Wheel { get; set; }

    public Camera PressCamera { get; set; } = Camera.Main;

    /// <summary>What lies under the pointer: the topmost hit, then what it stands in.</summary>
    public List<SceneObject> Hovered { get; set; } = [];
    public bool Used { get; set; }

    internal Press? Press { private get; set; }

    public void Use() => Used = true;

    /// <summary>Ends the press that it belongs to: up and end of the drag, used, without a click.</summary>
    public void Cancel() => Press?.Cancel();
}
