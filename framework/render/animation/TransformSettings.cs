using System.Numerics;

namespace Framework;

/// <summary>One thing about an object that a <see cref="TransformAnimatorUltimate"/> moves.</summary>
public abstract record TransformSettings
{
    /// <summary>None to go by the animator's own time.</summary>
    public TimeControler? TimeSettings { get; init; }
}

public sealed record RotationSettings : TransformSettings
{
    /// <summary>In degrees, anticlockwise.</summary>
    public Vector2 AngleRange { get; init; } = new(0, -360);

    /// <summary>Turns all of the range by so many degrees.</summary>
    public float AngleShift { get; init; }

    /// <summary>Turns with its parent. Else it keeps its direction on the screen.</summary>
    public bool UseLocalSpace { get; init; }
}

/// <summary>A side without a range keeps its scale while the other one has a range.</summary>
public sealed record ScaleSettings : TransformSettings
{
    public Vector2? ScaleRangeX { get; init; }
    public Vector2? ScaleRangeY { get; init; }

    /// <summary>The range of both sides together, when neither has its own.</summary>
    public Vector2 ScaleRange { get; init; } = new(1, 1.25f);
}

public sealed record PositionSettings : TransformSettings
{
    public enum MoveModes
    {
        Both, X, Y,

        /// <summary>Something else moves the object, which still looks where it goes.</summary>
        Off,
    }

    /// <summary>Lets the object look where it goes: its right side is its head.</summary>
    public sealed record RotationByDirectioan
    {
        /// <summary>It looks round after each such way.</summary>
        public float MinimalDistance { get; init; } = 0.35f;

        /// <summary>On the way to the left it is mirrored, so that it never hangs upside down.</summary>
        public bool FlipScaleY { get; init; }

        /// <summary>For pictures that look to the left: mirrored on the way to the right instead.</summary>
        public bool InverseFlip { get; init; }
    }

    /// <summary>From the progress to the place in the parent.</summary>
    public required Func<float, Vector2> Shape { get; init; }
    public MoveModes MoveMode { get; init; }
    public RotationByDirectioan? RotationSetting { get; init; }
}
