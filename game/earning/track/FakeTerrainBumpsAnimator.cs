using System.Numerics;

namespace Game;

/// <summary>Shakes something that stands still as if it drove over rough ground. Neighbours cross the same bumps one after another.</summary>
public sealed class FakeTerrainBumpsAnimator : Component
{
    /// <summary>How far into the bumps it is; none before it has moved.</summary>
    float? _time;
    float _lastYPosOffset;

    /// <summary>Where it stands at first tells when the bumps come. Later it may glide or become faster: it goes on from where it is.</summary>
    public required SceneObject Root { get; init; }
    public required SceneObject TargetTransform { get; init; }

    /// <summary>Height over time. After its last key it begins anew.</summary>
    public required Curve TerrainBumpsCurve { get; init; }
    public required AReferencedFloat SpeedSource { get; init; }
    public float SpeedMultiplier { get; init; } = 1;

    /// <summary>Who stands further on in this direction meets the bumps earlier.</summary>
    public Vector3 MovementDirection { get; init; } = Vector3.UnitX;
    public float AmplitudeMultiplier { get; init; } = 5;

    float AnimDuration => TerrainBumpsCurve.End;

    protected override void OnFrame()
    {
        if (GameMode.Current?.SlotManager is { IsTransitionInProgress: true }) return; // it glides to another place
        float speed = SpeedMultiplier * SpeedSource.Value, bump = 0;
        if (speed > 0)
        {
            float time = _time ?? Vector3.Dot(Root.Position, Vector3.Normalize(MovementDirection)) / speed % AnimDuration + AnimDuration;
            _time = time = (time + speed * Run.Clock.Delta) % AnimDuration;
            bump = AmplitudeMultiplier * TerrainBumpsCurve.At(time);
        }
        TargetTransform.AnchoredPosition += new Vector3(0, bump - _lastYPosOffset, 0);
        _lastYPosOffset = bump;
    }
}
