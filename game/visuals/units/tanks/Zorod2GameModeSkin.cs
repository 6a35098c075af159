namespace Game;

/// <summary>A game mode skin whose units are tanks. Each tank is a single sprite.</summary>
public sealed class Zorod2GameModeSkin : BaseGameModeSkin<Zorod2UnitSkinDefinition>
{
    public required Template<Tank2View> DefaultUnitViewTemplate { get; init; }

    public override bool IsRequiresPrerendering => false;

    protected override Template? GetViewInSlot(Zorod2UnitSkinDefinition? unit) => unit?.TemplateOverride ?? DefaultUnitViewTemplate;

    protected override Template? GetViewOnTrack(Zorod2UnitSkinDefinition? unit) => null;

    /// <summary>
    /// Makes each unit larger than the previous one: the first <see cref="IHasRelativeScale.ScaleWeight"/> is 1, and each further one is
    /// greater by <paramref name="step"/>.
    /// </summary>
    public void AutoSetUpRelativeSizes(float step)
    {
        for (int i = 0; i < UnitSkins.Count; i++) UnitSkins[i].ScaleWeight = 1 + i * step;
    }

    public void MultiplyAllSizes(float multiplier)
    {
        foreach (var unit in UnitSkins) unit.ScaleMultiplier *= multiplier;
    }
}
