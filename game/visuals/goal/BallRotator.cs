using System.Numerics;

namespace Game;

/// <summary>Rotates a ball as if it rolled whenever its object moves.</summary>
public sealed class BallRotator : Component
{
    Vector3 _lastPosition;

    public required float Radius { get; init; }

    /// <summary>The circumference of the ball at its present scale, in world units.</summary>
    public float Circumference => MathF.Tau * Radius * Object.WorldScale.Y;

    /// <summary>The ball rolls clockwise, unless the dot product of its movement and this vector is negative.</summary>
    public Vector3 SignWeights { get; init; } = Vector3.One;

    /// <summary>How much the ball rolls when it moves along the z axis, relative to the other axes.</summary>
    public float ZMultiplier { get; init; } = 1;

    protected override void OnEnabled() => _lastPosition = Object.Position;

    protected override void OnFrame() => RotateBallGrounded();

    /// <summary>Rotates the ball by the distance that it has moved since the last call.</summary>
    public void RotateBallGrounded()
    {
        var movement = Object.Position - _lastPosition;
        _lastPosition = Object.Position;
        float distance = MathF.Abs(movement.X) + MathF.Abs(movement.Y) + ZMultiplier * MathF.Abs(movement.Z);
        if (distance == 0) return;
        float turns = Vector3.Dot(movement, SignWeights) < 0 ? -distance / Circumference : distance / Circumference;
        Object.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -MathF.Tau * turns);
    }
}

/// <summary>Shrinks the shadow on the ground as the ball above it rises.</summary>
public sealed class BallShadowController : Component
{
    public required SceneObject Ball { get; init; }
    public float MaxBallHeight { get; init; } = 267;

    protected override void OnLateFrame() => Object.LocalScale = new(Math.Max(0, 1 - Ball.AnchoredPosition.Y / MaxBallHeight));
}
