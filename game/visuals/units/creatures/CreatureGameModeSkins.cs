namespace Game;

/// <summary>A look with units that live on their places. None of them is ever seen on a road.</summary>
public abstract class ACreaturesGameModeSkin : AGameModeSkin
{
    public required Template DefaultUnitTemplate { get; init; }

    public override bool IsRequiresPrerendering => false;

    public override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => DefaultUnitTemplate;

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => null;
}

public sealed class SharksGameModeSkin : ACreaturesGameModeSkin;

public sealed class AnimalsGameModeSkinNew : ACreaturesGameModeSkin;

public sealed class AnimalsGameModeSkinOld : ACreaturesGameModeSkin;

public sealed class AnimalsGameModeSkinSmol : ACreaturesGameModeSkin;
