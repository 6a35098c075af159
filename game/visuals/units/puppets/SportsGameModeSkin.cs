namespace Game;

/// <summary>A game mode skin whose units are athletes, who look the same from all sides.</summary>
public sealed class SportsGameModeSkin : BaseGameModeSkin<PuppetSkinDefinition>
{
    public required Template<PuppetView> PuppetTemplate { get; init; }

    protected override Template? GetViewInSlot(PuppetSkinDefinition? unit) => PuppetTemplate;
}
