namespace Game;

/// <summary>A look with units in layers. One view serves them all.</summary>
public sealed class PrerenderedIsometricGameModeSkin : BaseGameModeSkin<PreRenderedIsometricUnitSkinDefinition>
{
    public required Template UnitTemplateInSlot { get; init; }

    protected override Template? GetViewInSlot(PreRenderedIsometricUnitSkinDefinition? unit) => unit?.UnitTemplateOverride ?? UnitTemplateInSlot;

    protected override Template? GetViewOnTrack(PreRenderedIsometricUnitSkinDefinition? unit) => null;
}
