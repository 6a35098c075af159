namespace Game;

/// <summary>Moves arrows along the road, so that the road looks like a conveyor belt.</summary>
public sealed class ConveyorBeltHelper : AAutoGameModeBehaviour
{
    /// <summary>The seconds in which each arrow on the road moves to the position of the next arrow, without upgrades and turbo.</summary>
    const float SecondsPerArrow = 1 / 3f;

    float _wayToNextArrow;

    /// <summary>
    /// The arrows on the road. Their images must be drawn pointing down, because they are then rotated to the direction of the road.
    /// </summary>
    public required IReadOnlyList<SceneObject> Arrows { get; init; }

    protected override void OnFrame()
    {
        if (GameMode.OrNull()?.EarningArea.OrNull() is not AEarningArea area) return;
        var path = area.TrackSpline;
        _wayToNextArrow = (_wayToNextArrow + Run.Clock.Delta * area.GetSpeedWithTurbo() / SecondsPerArrow) % 1;
        for (int i = 0; i < Arrows.Count; i++)
        {
            var sample = path.At((_wayToNextArrow + i) / Arrows.Count * path.Length);
            Arrows[i].Position = path.Object.ToWorld(sample.Position);
            Arrows[i].LocalRotation = sample.Orientation * CarUnitOnTrack.FromTopView;
        }
    }
}
