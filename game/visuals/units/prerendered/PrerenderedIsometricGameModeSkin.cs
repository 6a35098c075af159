namespace Game;

/// <summary>A look with units in layers. One view serves them all.</summary>
public sealed class PrerenderedIsometricGameModeSkin : AGameModeSkin
{
    public required Template UnitTemplateInSlot { get; init; }

    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => UnitTemplateInSlot;

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => null;
}
