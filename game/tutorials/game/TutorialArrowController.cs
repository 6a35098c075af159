using System.Numerics;

namespace Game;

/// <summary>Where an arrow points. None hides it.</summary>
public enum ArrowDirection { ToDown, ToUp, ToLeft, ToRight, None }

/// <summary>An arrow that stands beside its target and points at it. Its picture points up.</summary>
public sealed class TutorialArrowController : Component
{
    public SceneObject? TargetObject { get; set; }
    public ArrowDirection Direction { get; set; }
    public Vector3 Scale { get; set; } = Vector3.One;
    public float OffsetFromCenter { get; set; }

    /// <summary>Where it would stand without its offset.</summary>
    public Vector3 StartPosition { get; set; }

    /// <summary>Once for each arrow: the offset counts from where it stands. One that is switched off stays as it was made.</summary>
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
