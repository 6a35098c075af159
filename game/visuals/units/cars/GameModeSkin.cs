namespace Game;

/// <summary>A look with cars of one kind. Cars of another kind have no view in its places, but one on its road.</summary>
public abstract class ACarGameModeSkin<TCar> : BaseGameModeSkin<TCar> where TCar : CarSkinDefinition
{
    /// <summary>What its cars wear fits their bodies.</summary>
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
