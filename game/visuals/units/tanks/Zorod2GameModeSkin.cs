namespace Game;

/// <summary>The second look with tanks.</summary>
public sealed class Zorod2GameModeSkin : BaseGameModeSkin<Zorod2UnitSkinDefinition>
{
    public required Template<Tank2View> DefaultUnitViewTemplate { get; init; }

    public override bool IsRequiresPrerendering => false;

    protected override Template? GetViewInSlot(Zorod2UnitSkinDefinition? unit) => unit?.TemplateOverride ?? DefaultUnitViewTemplate;

    protected override Template? GetViewOnTrack(Zorod2UnitSkinDefinition? unit) => null;
}
