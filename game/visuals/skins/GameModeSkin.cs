/*
 * Takes both templates from the build of a car's skin, giving null for other skin types or a
 * missing build.
 */
namespace Game.Visuals.Skins;

/// <summary>A look with cars.</summary>
public sealed class GameModeSkin : AGameModeSkin
{
    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => (unit as CarSkinDefinition)?.Build?.TemplateInSlot;

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => (unit as CarSkinDefinition)?.Build?.TemplateOnTrack;
}
