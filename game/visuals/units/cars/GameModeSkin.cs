namespace Game;

/// <summary>A look with cars of one kind. Cars of another kind have no view in its places, but one on its road.</summary>
public abstract class ACarGameModeSkin<TCar> : BaseGameModeSkin<TCar> where TCar : CarSkinDefinition
{
    protected sealed override Template? GetViewInSlot(TCar? unit) => unit?.Build?.TemplateInSlot;

    public sealed override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => (unit as CarSkinDefinition)?.Build?.TemplateOnTrack;
}

public sealed class GameModeSkin : ACarGameModeSkin<CarSkinDefinition>;

public sealed class NeonGameModeSkin : ACarGameModeSkin<NeonCarSkinDefinition>;

public sealed class TrucksGameModeSkin : ACarGameModeSkin<TruckSkinDefinition>;
