using System.Numerics;

namespace Game;

/// <summary>Rolls a ball as far as it moves.</summary>
public sealed class BallRotator : Component
{
    Vector3 _lastPosition;

    public required float Radius { get; init; }

    /// <summary>As it is drawn now.</summary>
    public float Circumference => MathF.Tau * Radius * Object.WorldScale.Y;

    /// <summary>On ways along them the ball rolls clockwise: to the right and up.</summary>
    public Vector3 SignWeights { get; init; } = Vector3.One;

    /// <summary>How far the ball rolls on its way into the depth.</summary>
    public float ZMultiplier { get; init; } = 1;

    protected override void OnEnabled() => _lastPosition = Object.Position;

    protected override void OnFrame() => RotateBallGrounded();

    /// <summary>By the way since the last time.</summary>
    public void RotateBallGrounded()
    {
        var way = Object.Position - _lastPosition;
        _lastPosition = Object.Position;
        float distance = MathF.Abs(way.X) + MathF.Abs(way.Y) + ZMultiplier * MathF.Abs(way.Z);
        if (distance == 0) return;
        float turns = Vector3.Dot(way, SignWeights) < 0 ? -distance / Circumference : distance / Circumference;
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
