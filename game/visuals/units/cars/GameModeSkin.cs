namespace Game;

/// <summary>A game mode skin whose units are cars of one type. Other cars can be shown on its track, but not in its slots.</summary>
public abstract class ACarGameModeSkin<TCar> : BaseGameModeSkin<TCar> where TCar : CarSkinDefinition
{
    /// <summary>Adds the body of each car to the <see cref="CarPartDefinition.CompatibleBuilds"/> of the car's parts.</summary>
    protected override void OnLoaded()
    {
        base.OnLoaded();
        foreach (var car in UnitSkins)
            if (car.Build is { } build)
                foreach (var part in car.WornParts) part.CompatibleBuilds.Add(build);
    }

    protected sealed override Template? GetViewInSlot(TCar? unit) => unit?.Build?.TemplateInSlot;

    public sealed override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => (unit as CarSkinDefinition)?.Build?.TemplateOnTrack;
}

public sealed class GameModeSkin : ACarGameModeSkin<CarSkinDefinition>;

public sealed class NeonGameModeSkin : ACarGameModeSkin<NeonCarSkinDefinition>;

public sealed class TrucksGameModeSkin : ACarGameModeSkin<TruckSkinDefinition>;
