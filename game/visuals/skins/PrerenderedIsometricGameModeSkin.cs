namespace Game.Visuals.Skins;

/// <summary>A look with units in layers. One view serves them all.</summary>
public sealed class PrerenderedIsometricGameModeSkin : AGameModeSkin
{
    public required Template UnitTemplateInSlot { private get; init; }

    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => UnitTemplateInSlot;

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => null;
}
