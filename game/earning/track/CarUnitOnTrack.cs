using System.Numerics;

namespace Game;

/// <summary>A unit that turns with the road, so that its front always points ahead.</summary>
public class CarUnitOnTrack : UnitOnTrack
{
    /// <summary>
    /// To let an image point along a path, multiply the path's orientation by this rotation. The image must be drawn from above, with its
    /// front at the bottom.
    /// </summary>
    public static readonly Quaternion FromTopView = Angles.ToRotation(new(90, 0, 180));

    /// <summary>The car's shadow. It turns with the car, but is always shifted down on the screen.</summary>
    public required SceneObject Shadow { get; init; }

    /// <summary>How far the shadow is shifted down, in world units. The further, the higher the unit seems to be above the road.</summary>
    public float ShadowFall { get; init; } = 5;

    /// <summary>The marks of the tyres on the road. The car leaves none during turbo or a start boost.</summary>
    public Trail? SkidMarkTrail { get; init; }

    /// <summary>The exhaust or dust that the unit leaves behind while it is on the road.</summary>
    public Particles? ParticleSystem { get; init; }

    public override void OnSpawned()
    {
        base.OnSpawned();
        ParticleSystem.OrNull()?.Play();
    }

    public override void OnDespawned()
    {
        ParticleSystem.OrNull()?.Stop();
        base.OnDespawned();
    }

    protected override void SetPositionBySample(SplinePoint sample)
    {
        base.SetPositionBySample(sample);
        Object.LocalRotation = sample.Orientation * FromTopView;
        Shadow.Position = Object.Position - new Vector3(0, ShadowFall, 0);
    }

    protected override void SetTurboVisualsActive(bool active)
    {
        base.SetTurboVisualsActive(active);
        if (SkidMarkTrail.OrNull() is { } marks) marks.IsEmitting = !active;
    }
}

/// <summary>A heavy car that takes twice as long for a lap as a normal car.</summary>
public sealed class TruckUnitOnTrack : CarUnitOnTrack
{
    public override float GetUnitSpeed(GameMode mode, int level) => 2 * base.GetUnitSpeed(mode, level);
}
