using System.Numerics;

namespace Game;

/// <summary>
/// Shakes an object that does not drive, as if it drove over rough ground. Objects next to each other meet the same bumps one after
/// another.
/// </summary>
public sealed class FakeTerrainBumpsAnimator : Component
{
    /// <summary>The current time on <see cref="TerrainBumpsCurve"/>; null until the speed is above 0 for the first time.</summary>
    float? _time;
    float _lastYPosOffset;

    /// <summary>
    /// The position of this object decides at which time of <see cref="TerrainBumpsCurve"/> the animation begins. Later movements have no
    /// effect.
    /// </summary>
    public required SceneObject Root { get; init; }
    public required SceneObject TargetTransform { get; init; }

    /// <summary>The height of the bumps over time. The curve repeats after its last key.</summary>
    public required Curve TerrainBumpsCurve { get; init; }
    public required AReferencedFloat SpeedSource { get; init; }
    public float SpeedMultiplier { get; init; } = 1;

    /// <summary>The direction in which the object seems to drive. Objects further ahead in this direction meet a bump earlier.</summary>
    public Vector3 MovementDirection { get; init; } = Vector3.UnitX;
    public float AmplitudeMultiplier { get; init; } = 5;

    float AnimDuration => TerrainBumpsCurve.End;

    protected override void OnFrame()
    {
        if (GameMode.Current?.SlotManager is { IsTransitionInProgress: true }) return; // the object must not shake while the slots move to new positions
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
