namespace Game;

/// <summary>A look with tanks. Each has a finished picture, too.</summary>
public sealed class TanksGameModeSkin : AGameModeSkin
{
    public override bool IsRequiresPrerendering => false;

    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => (unit as TankSkinDefinition)?.ChassisTemplate;

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => GetUnitTemplateInSlot(unit);
}
