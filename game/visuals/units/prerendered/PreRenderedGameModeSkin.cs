namespace Game;

/// <summary>A look whose units are finished pictures. One view serves them all.</summary>
public sealed class PreRenderedGameModeSkin : AGameModeSkin
{
    public required Template UnitTemplateInSlot { get; init; }
    public required Template UnitTemplateOnTrack { get; init; }

    public override bool IsRequiresPrerendering => false;

    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => UnitTemplateInSlot;

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => UnitTemplateOnTrack;
}
