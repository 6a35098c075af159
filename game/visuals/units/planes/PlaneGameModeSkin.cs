namespace Game;

/// <summary>A game mode skin whose units are planes.</summary>
public sealed class PlaneGameModeSkin : BaseGameModeSkin<PlaneSkinDefinition>
{
    protected override Template? GetViewInSlot(PlaneSkinDefinition? unit) => unit?.Body.BodyTemplate;

    protected override Template? GetViewOnTrack(PlaneSkinDefinition? unit) => unit?.Body.TopBodyTemplate;
}
