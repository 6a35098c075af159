namespace Game;

/// <summary>The second look with tanks.</summary>
public sealed class Zorod2GameModeSkin : AGameModeSkin
{
    public required Template<Tank2View> DefaultUnitTemplate { get; init; }

    public override bool IsRequiresPrerendering => false;

    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) =>
        unit is Zorod2UnitSkinDefinition tank ? tank.TemplateOverride ?? DefaultUnitTemplate : null;

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => GetUnitTemplateInSlot(unit);
}
