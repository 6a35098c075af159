namespace Game;

/// <summary>A look whose units are finished pictures. One view serves them all.</summary>
public sealed class PreRenderedGameModeSkin : BaseGameModeSkin<PreRenderedUnitSkinDefinition>
{
    public required Template UnitTemplateInSlot { get; init; }
    public required Template UnitTemplateOnTrack { get; init; }

    public override bool IsRequiresPrerendering => false;

    protected override Template? GetViewInSlot(PreRenderedUnitSkinDefinition? unit) => UnitTemplateInSlot;

    protected override Template? GetViewOnTrack(PreRenderedUnitSkinDefinition? unit) => unit?.UnitTemplateOnTrackOverride ?? UnitTemplateOnTrack;
}
