namespace Game;

/// <summary>A look with cars.</summary>
public class GameModeSkin : AGameModeSkin
{
    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => (unit as CarSkinDefinition)?.Build?.TemplateInSlot;

    public sealed override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => (unit as CarSkinDefinition)?.Build?.TemplateOnTrack;
}

public sealed class NeonGameModeSkin : GameModeSkin
{
    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => (unit as NeonCarSkinDefinition)?.Build?.TemplateInSlot;
}

public sealed class TrucksGameModeSkin : GameModeSkin
{
    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => (unit as TruckSkinDefinition)?.Build?.TemplateInSlot;
}
