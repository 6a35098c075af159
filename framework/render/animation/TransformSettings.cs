using System.Numerics;

namespace Framework;

/// <summary>
/// The settings with which a <see cref="TransformAnimatorUltimate"/> animates the rotation, scale or position of an object.
/// </summary>
public abstract record TransformSettings
{
    /// <summary>The timing of this animation; null for the animator's common timing.</summary>
    public TimeControler? TimeSettings { get; init; }
}

public sealed record RotationSettings : TransformSettings
{
    /// <summary>
    /// The angles of the object at the start and at the end of the animation, in degrees. Positive angles are anticlockwise.
    /// </summary>
    public Vector2 AngleRange { get; init; } = new(0, -360);

    /// <summary>The degrees that are added to the angle at the start and to the angle at the end.</summary>
    public float AngleShift { get; init; }

    /// <summary>Whether the angles are relative to the parent. Otherwise they are relative to the world.</summary>
    public bool UseLocalSpace { get; init; }
}

/// <summary>
/// The scales of an object at the start and at the end of its animation. If only one of <see cref="ScaleRangeX"/> and
/// <see cref="ScaleRangeY"/> is set, the scale on the other axis does not change.
/// </summary>
public sealed record ScaleSettings : TransformSettings
{
    public Vector2? ScaleRangeX { get; init; }
    public Vector2? ScaleRangeY { get; init; }

    /// <summary>
    /// The scales at the start and at the end of the animation, on both axes. Only used if neither axis has a range of its own.
    /// </summary>
    public Vector2 ScaleRange { get; init; } = new(1, 1.25f);
}

public sealed record PositionSettings : TransformSettings
{
    public enum MoveModes
    {
        Both, X, Y,

        /// <summary>The object is moved by other code, but can still be turned into the direction of that movement.</summary>
        Off,
    }

    /// <summary>Turns the object into the direction of its movement. The right side of the object faces forward.</summary>
    public sealed record RotationByDirectioan
    {
        /// <summary>The distance that the object has to move before it is turned again.</summary>
        public float MinimalDistance { get; init; } = 0.35f;

        /// <summary>
        /// Whether to mirror the object while it moves to the left. Turning it into that direction would otherwise leave it upside down.
        /// </summary>
        public bool FlipScaleY { get; init; }

        /// <summary>Whether <see cref="FlipScaleY"/> applies to movements to the right instead of movements to the left.</summary>
        public bool InverseFlip { get; init; }
    }

    /// <summary>Returns the object's position within its parent for a progress of the animation from 0 to 1.</summary>
    public required Func<float, Vector2> Shape { get; init; }
    public MoveModes MoveMode { get; init; }
    public RotationByDirectioan? RotationSetting { get; init; }
}
