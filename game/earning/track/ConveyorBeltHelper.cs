namespace Game;

/// <summary>Lets arrows ride along the road, as if it were a belt.</summary>
public sealed class ConveyorBeltHelper : AAutoGameModeBehaviour
{
    /// <summary>From one arrow to the place of the next, at the usual speed.</summary>
    const float SecondsPerArrow = 1 / 3f;

    float _timeParam;

    /// <summary>Drawn with their heads down.</summary>
    public required IReadOnlyList<SceneObject> Arrows { get; init; }

    protected override void OnFrame()
    {
        if (GameMode.OrNull()?.EarningArea.OrNull() is not AEarningArea area) return;
        var path = area.TrackSpline;
        _timeParam = (_timeParam + Run.Clock.Delta * area.GetSpeedWithTurbo() / SecondsPerArrow) % 1;
        for (int i = 0; i < Arrows.Count; i++)
        {
            var sample = path.At((_timeParam + i) / Arrows.Count * path.Length);
            Arrows[i].Position = path.Object.ToWorld(sample.Position);
            Arrows[i].LocalRotation = sample.Orientation * CarUnitOnTrack.FromTopView;
        }
    }
}
