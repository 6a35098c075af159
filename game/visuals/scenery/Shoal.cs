using System.Numerics;

namespace Game;

/// <summary>Fish that follow the same path. Each faces the direction in which it swims, but is never drawn upside down.</summary>
public sealed class Shoal : Component
{
    const float MaxTilt = 50, SecondsToTurn = 0.3f, SecondsToForm = 1;

    Vector2 _direction, _targetDirection, _directionVelocity;
    Vector2 _pose, _targetPose, _poseVelocity; // X: 1 to face right, -1 to face left; Y: the tilt in degrees

    /// <summary>
    /// The fish of the shoal. Their sprites face right, and their positions are those of a shoal that swims to the right.
    /// </summary>
    public required IReadOnlyList<SceneObject> Fish { get; init; }

    protected override void OnCreated() => Get<PointsMove>()!.DIRECTION_CHANGE += Turn;

    protected override void OnDisabled() => _direction = default;

    void Turn(Vector3 direction)
    {
        _targetDirection = Vector2.Normalize(new(direction.X, direction.Y));
        float tilt = MathF.Atan2(_targetDirection.Y, MathF.Abs(_targetDirection.X)) * 180 / MathF.PI;
        _targetPose = new(_targetDirection.X < -0.01f ? -1 : 1, Math.Clamp(tilt, -MaxTilt, MaxTilt));
        if (_direction == default) (_direction, _pose) = (_targetDirection, _targetPose);
    }

    protected override void OnFrame()
    {
        _direction = Smooth.Follow(_direction, _targetDirection, ref _directionVelocity, SecondsToForm, Run.Clock.Delta);
        _pose = Smooth.Follow(_pose, _targetPose, ref _poseVelocity, SecondsToTurn, Run.Clock.Delta);
        float angle = MathF.Atan2(_direction.Y, _direction.X) * 180 / MathF.PI;
        Object.LocalAngles = new(0, 0, angle);
        for (int i = 0; i < Fish.Count; i++)
        {
            Fish[i].LocalAngles = new(0, 0, _pose.X * _pose.Y - angle);
            Fish[i].LocalScale = new(_pose.X, 1, 1);
        }
    }
}
