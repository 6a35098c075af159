using System.Numerics;

namespace Game;

/// <summary>The direction in which a tutorial arrow points. With None, the arrow is hidden.</summary>
public enum ArrowDirection { ToDown, ToUp, ToLeft, ToRight, None }

/// <summary>
/// Places an arrow next to its target, so that it points at the target. The sprite of the arrow must point up, or down if the Y scale is
/// negative.
/// </summary>
public sealed class TutorialArrowController : Component
{
    public SceneObject? TargetObject { get; set; }
    public ArrowDirection Direction { get; set; }
    public Vector3 Scale { get; set; } = Vector3.One;
    public float OffsetFromCenter { get; set; }

    /// <summary>The position of the arrow before <see cref="OffsetFromCenter"/> is added, relative to its parent.</summary>
    public Vector3 StartPosition { get; set; }

    /// <summary>
    /// Sets up the arrow, and places it if this component is enabled. Must be called only once, because the offset is added to the current
    /// position.
    /// </summary>
    public void Initialize(SceneObject? target, Vector3 scale, float offsetFromCenter, ArrowDirection direction)
    {
        (TargetObject, Scale, OffsetFromCenter, Direction) = (target, scale, offsetFromCenter, direction);
        StartPosition = Object.LocalPosition;
        if (Enabled) SetArrow();
    }

    public void SetArrow()
    {
        if (TargetObject != null)
        {
            Object.SetParent(TargetObject, keepPlacement: true);
            StartPosition = Object.LocalPosition;
        }
        var (side, degrees) = Direction switch
        {
            ArrowDirection.ToDown => (Vector3.UnitY, 0),
            ArrowDirection.ToUp => (-Vector3.UnitY, 180),
            ArrowDirection.ToLeft => (Vector3.UnitX, -90),
            ArrowDirection.ToRight => (-Vector3.UnitX, 90),
            ArrowDirection.None => (default, 0),
            _ => throw new ArgumentOutOfRangeException(nameof(Direction), Direction, null),
        };
        Object.LocalPosition = StartPosition + OffsetFromCenter * side;
        Object.LocalRotation = Angles.ToRotation(new(0, 0, degrees));
        Object.LocalScale = Scale * new Vector3(1, -1, 1);
        Object.Active = Direction != ArrowDirection.None;
    }
}
