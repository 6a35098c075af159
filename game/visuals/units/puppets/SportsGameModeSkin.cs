namespace Game;

/// <summary>A look with players. They are the same from all sides.</summary>
public sealed class SportsGameModeSkin : AGameModeSkin
{
    public required Template<PuppetView> PuppetTemplate { get; init; }

    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => unit is PuppetSkinDefinition ? PuppetTemplate : null;

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => GetUnitTemplateInSlot(unit);
}
