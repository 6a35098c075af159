namespace Game;

/// <summary>Smooths the vertical movement of its object when the parent moves up or down suddenly.</summary>
public sealed class VerticalStabilizer : Component
{
    float _lastYPos;

    /// <summary>The fraction of the remaining distance that the object moves in 1/60 of a second.</summary>
    public float Weight { get; init; } = 0.3f;

    /// <summary>The maximum vertical distance by which the object can lag behind its parent.</summary>
    public float YLimit { get; init; } = 10;

    protected override void OnEnabled() => _lastYPos = Object.Position.Y;

    protected override void OnLateFrame()
    {
        Object.Position = Object.Position with { Y = _lastYPos };
        float distance = Object.LocalPosition.Y * MathF.Pow(1 - Weight, 60 * Run.Clock.Delta);
        Object.LocalPosition = Object.LocalPosition with { Y = Math.Clamp(distance, -YLimit, YLimit) };
        _lastYPos = Object.Position.Y;
    }
}
