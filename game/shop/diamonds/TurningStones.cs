namespace Game;

/// <summary>Turns all gemstones of a picture once every few seconds, each a little later than the one before.</summary>
public sealed class TurningStones : Component
{
    const float Interval = 5, Delay = 0.15f, Duration = 1.6f;

    float _time;

    public required IReadOnlyList<SceneObject> Stones { get; init; }

    /// <summary>Whether the gemstones stop turning. A turn that has begun is completed first.</summary>
    public bool IsResting { get; set; }

    protected override void OnEnabled() => _time = Duration + Delay * Stones.Count;

    protected override void OnFrame()
    {
        _time += Run.Clock.Delta;
        if (_time >= Interval && !IsResting) _time = 0;
        for (int i = 0; i < Stones.Count; i++)
            Stones[i].LocalAngles = new(0, 360 * Eases.InOutCubic(Math.Clamp((_time - i * Delay) / Duration, 0, 1)), 0);
    }
}
