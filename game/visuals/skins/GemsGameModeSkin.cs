using Game.Visuals.Units.Gems;

namespace Game.Visuals.Skins;

/// <summary>A look with gems. Each is one finished picture.</summary>
public sealed class GemsGameModeSkin : AGameModeSkin
{
    /// <summary>Plays the clip of a new gem, whatever its level.</summary>
    public required Template<GemView> BuildAnimViewTemplate { private get; init; }

    public override bool IsRequiresPrerendering => false;

    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => (unit as GemSkinDefinition)?.Template;

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => GetUnitTemplateInSlot(unit);

    public override Template? GetUnitBuildAnimTemplate(AUnitSkinDefinition unit) => BuildAnimViewTemplate;
}
