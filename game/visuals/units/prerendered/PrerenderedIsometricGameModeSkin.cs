namespace Game;

/// <summary>A game mode skin whose units consist of several layers.</summary>
public sealed class PrerenderedIsometricGameModeSkin : BaseGameModeSkin<PreRenderedIsometricUnitSkinDefinition>
{
    public required Template UnitTemplateInSlot { get; init; }

    protected override Template? GetViewInSlot(PreRenderedIsometricUnitSkinDefinition? unit) => unit?.UnitTemplateOverride ?? UnitTemplateInSlot;

    protected override Template? GetViewOnTrack(PreRenderedIsometricUnitSkinDefinition? unit) => null;
}
