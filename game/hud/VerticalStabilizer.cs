namespace Game;

/// <summary>Follows its parent softly when that jumps up or down.</summary>
public sealed class VerticalStabilizer : Component
{
    float _lastYPos;

    /// <summary>The part of the way that it goes in a sixtieth of a second.</summary>
    public float Weight { get; init; } = 0.3f;

    /// <summary>It stays no farther behind than this.</summary>
    public float YLimit { get; init; } = 10;

    protected override void OnEnabled() => _lastYPos = Object.Position.Y;

    protected override void OnLateFrame()
    {
        Object.Position = Object.Position with { Y = _lastYPos };
        float rest = Object.LocalPosition.Y * MathF.Pow(1 - Weight, 60 * Run.Clock.Delta);
        Object.LocalPosition = Object.LocalPosition with { Y = Math.Clamp(rest, -YLimit, YLimit) };
        _lastYPos = Object.Position.Y;
    }
}
