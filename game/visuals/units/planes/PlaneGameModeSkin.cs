namespace Game;

/// <summary>A look with planes.</summary>
public sealed class PlaneGameModeSkin : AGameModeSkin
{
    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => (unit as PlaneSkinDefinition)?.Body.BodyTemplate;

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => (unit as PlaneSkinDefinition)?.Body.TopBodyTemplate;
}
