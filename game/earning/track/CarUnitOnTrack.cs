using System.Numerics;

namespace Game;

/// <summary>Drives with its nose ahead.</summary>
public class CarUnitOnTrack : UnitOnTrack
{
    /// <summary>From its drawing, which lies on its back with the nose at the bottom.</summary>
    public static readonly Quaternion FromTopView = Angles.ToRotation(new(90, 0, 180));

    /// <summary>Turns with the car, but always falls down the screen.</summary>
    public required SceneObject Shadow { get; init; }

    /// <summary>How far it falls: the further, the higher the unit is above the road.</summary>
    public float ShadowFall { get; init; } = 5;

    /// <summary>What its tyres leave on the road while it does not race.</summary>
    public Trail? SkidMarkTrail { get; init; }

    /// <summary>What comes out of it while it is out: exhaust, dust.</summary>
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

/// <summary>Heavy, and twice as long on the way.</summary>
public sealed class TruckUnitOnTrack : CarUnitOnTrack
{
    public override float GetUnitSpeed(GameMode mode, int level) => 2 * base.GetUnitSpeed(mode, level);
}
