using System.Numerics;

namespace Game;

/// <summary>Rolls a ball as far as it moves. To the right and up it rolls clockwise.</summary>
public sealed class BallRotator : Component
{
    Vector3 _lastPosition;

    public required float Radius { get; init; }

    protected override void OnEnabled() => _lastPosition = Object.Position;

    protected override void OnFrame()
    {
        var way = Object.Position - _lastPosition;
        _lastPosition = Object.Position;
        float distance = (MathF.Abs(way.X) + MathF.Abs(way.Y)) * MathF.Sign(way.X + way.Y);
        if (distance != 0) Object.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -distance / (Radius * Object.WorldScale.Y));
    }
}

/// <summary>Shrinks the shadow on the ground as the ball above it rises.</summary>
public sealed class BallShadowController : Component
{
    public required SceneObject Ball { get; init; }
    public float MaxBallHeight { get; init; } = 267;

    protected override void OnLateFrame() => Object.LocalScale = new(Math.Max(0, 1 - Ball.AnchoredPosition.Y / MaxBallHeight));
}
