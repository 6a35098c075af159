namespace Game;

/// <summary>An animal that runs along the road, faster during turbo. It takes twice as long for a lap as a car.</summary>
public sealed class AnimalUnitOnTrack : CarUnitOnTrack
{
    /// <summary>The animator parameter for the speed factor that the animal has from upgrades and turbo.</summary>
    public const string SpeedMultiplier = "SpeedMultiplier";

    Animator? _animal;

    public required SceneObject TemplateParent { get; init; }

    public override float GetUnitSpeed(GameMode mode, int level) => 2 * base.GetUnitSpeed(mode, level);

    protected override void ApplySkin(AUnitSkinDefinition skin)
    {
        base.ApplySkin(skin);
        DespawnAnimal();
        if (skin is AnimalSkinDefinitionOld animal) _animal = Pools.UnitsOnTrack.Spawn(animal.TrackRunTemplate, TemplateParent).Get<Animator>();
    }

    protected override void OnFrame()
    {
        if (GameMode.Current?.EarningArea.OrNull() is { } area) _animal.OrNull()?.Set(SpeedMultiplier, area.GetSpeedWithTurbo());
    }

    public override void OnDespawned()
    {
        DespawnAnimal();
        base.OnDespawned();
    }

    void DespawnAnimal()
    {
        if (_animal != null) Pools.UnitsOnTrack.Despawn(_animal.Object);
        _animal = null;
    }
}
