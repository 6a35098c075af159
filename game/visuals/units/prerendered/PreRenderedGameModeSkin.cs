namespace Game;

/// <summary>A game mode skin whose units have finished sprites instead of being assembled from parts.</summary>
public sealed class PreRenderedGameModeSkin : BaseGameModeSkin<PreRenderedUnitSkinDefinition>
{
    public required Template UnitTemplateInSlot { get; init; }
    public required Template UnitTemplateOnTrack { get; init; }

    public override bool IsRequiresPrerendering => false;

    protected override Template? GetViewInSlot(PreRenderedUnitSkinDefinition? unit) => UnitTemplateInSlot;

    protected override Template? GetViewOnTrack(PreRenderedUnitSkinDefinition? unit) => unit?.UnitTemplateOnTrackOverride ?? UnitTemplateOnTrack;
}
