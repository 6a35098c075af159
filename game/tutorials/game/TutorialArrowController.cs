using System.Numerics;

namespace Game;

/// <summary>Where an arrow points. None hides it.</summary>
public enum ArrowDirection { ToDown, ToUp, ToLeft, ToRight, None }

/// <summary>An arrow that stands beside its target and points at it. Its picture points up.</summary>
public sealed class TutorialArrowController : Component
{
    Vector3 _startPosition;

    /// <summary>Off, it stays as it was made.</summary>
    public bool IsPlaced { get; init; } = true;
    public SceneObject? TargetObject { get; private set; }
    public ArrowDirection Direction { get; private set; }
    public Vector3 Scale { get; private set; } = Vector3.One;
    public float OffsetFromCenter { get; private set; }

    /// <summary>Once for each arrow: the offset counts from where it stands.</summary>
    public void Initialize(SceneObject? target, Vector3 scale, float offsetFromCenter, ArrowDirection direction)
    {
        (TargetObject, Scale, OffsetFromCenter, Direction) = (target, scale, offsetFromCenter, direction);
        _startPosition = Object.LocalPosition;
        if (IsPlaced) SetArrow();
    }

    public void SetArrow()
    {
        if (TargetObject != null)
        {
            Object.SetParent(TargetObject, keepPlacement: true);
            _startPosition = Object.LocalPosition;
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
        Object.LocalPosition = _startPosition + OffsetFromCenter * side;
        Object.LocalRotation = Angles.ToRotation(new(0, 0, degrees));
        Object.LocalScale = Scale * new Vector3(1, -1, 1);
        Object.Active = Direction != ArrowDirection.None;
    }
}
