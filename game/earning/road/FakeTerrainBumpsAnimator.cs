namespace Game;

/// <summary>Shakes something that stands still as if it drove over rough ground. Neighbours cross the same bumps one after another.</summary>
public sealed class FakeTerrainBumpsAnimator : Component
{
    float _time, _lastYPosOffset;

    /// <summary>Where it stands tells when the bumps come.</summary>
    public required SceneObject Root { get; init; }
    public required SceneObject TargetTransform { get; init; }

    /// <summary>Height over time, up to its last key.</summary>
    public required Curve TerrainBumpsCurve { get; init; }
    public required float AnimDuration { get; init; }
    public required AReferencedFloat SpeedSource { get; init; }
    public float SpeedMultiplier { get; init; } = 1;
    public float AmplitudeMultiplier { get; init; } = 5;

    protected override void OnFrame()
    {
        float speed = SpeedMultiplier * SpeedSource.Value, bump = 0;
        if (speed > 0)
        {
            _time += speed * Run.Clock.Delta;
            float way = _time + Root.Position.X / speed % AnimDuration + AnimDuration;
            bump = AmplitudeMultiplier * TerrainBumpsCurve.At(way % AnimDuration);
        }
        TargetTransform.AnchoredPosition += new System.Numerics.Vector3(0, bump - _lastYPosOffset, 0);
        _lastYPosOffset = bump;
    }
}
