namespace Game;

/// <summary>A look with players. They are the same from all sides.</summary>
public sealed class SportsGameModeSkin : BaseGameModeSkin<PuppetSkinDefinition>
{
    public required Template<PuppetView> PuppetTemplate { get; init; }

    protected override Template? GetViewInSlot(PuppetSkinDefinition? unit) => PuppetTemplate;
}
