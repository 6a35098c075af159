using System.Numerics;

namespace Game;

/// <summary>Fish on one way. Each looks where it swims, but none stands on its head.</summary>
public sealed class Shoal : Component
{
    const float SteepestTilt = 50, SecondsToTurn = 0.3f, SecondsToForm = 1;

    Vector2 _way, _wayGoal, _wayVelocity, _look, _lookGoal, _lookVelocity;

    /// <summary>Drawn looking to the right, and placed as if they swam there.</summary>
    public required IReadOnlyList<SceneObject> Fish { get; init; }

    protected override void OnCreated() => Get<PointsMove>()!.DIRECTION_CHANGE += Turn;

    protected override void OnDisabled() => _way = default;

    void Turn(Vector3 direction)
    {
        _wayGoal = Vector2.Normalize(new(direction.X, direction.Y));
        float tilt = MathF.Atan2(_wayGoal.Y, MathF.Abs(_wayGoal.X)) * 180 / MathF.PI;
        _lookGoal = new(_wayGoal.X < -0.01f ? -1 : 1, Math.Clamp(tilt, -SteepestTilt, SteepestTilt));
        if (_way == default) (_way, _look) = (_wayGoal, _lookGoal);
    }

    protected override void OnFrame()
    {
        _way = Smooth.Follow(_way, _wayGoal, ref _wayVelocity, SecondsToForm, Run.Clock.Delta);
        _look = Smooth.Follow(_look, _lookGoal, ref _lookVelocity, SecondsToTurn, Run.Clock.Delta);
        float way = MathF.Atan2(_way.Y, _way.X) * 180 / MathF.PI;
        Object.LocalAngles = new(0, 0, way);
        for (int i = 0; i < Fish.Count; i++)
        {
            Fish[i].LocalAngles = new(0, 0, _look.X * _look.Y - way);
            Fish[i].LocalScale = new(_look.X, 1, 1);
        }
    }
}
