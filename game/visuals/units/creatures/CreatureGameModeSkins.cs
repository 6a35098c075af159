namespace Game;

/// <summary>A look with units that live on their places. None of them is ever seen on a road.</summary>
public abstract class ACreaturesGameModeSkin<TUnit> : BaseGameModeSkin<TUnit> where TUnit : AUnitSkinDefinition
{
    public required Template DefaultUnitTemplate { get; init; }

    public override bool IsRequiresPrerendering => false;

    protected override Template? GetViewInSlot(TUnit? unit) => DefaultUnitTemplate;

    protected override Template? GetViewOnTrack(TUnit? unit) => null;
}

public sealed class SharksGameModeSkin : ACreaturesGameModeSkin<SharkSkinDefinition>;

public sealed class AnimalsGameModeSkinNew : ACreaturesGameModeSkin<AnimalSkinDefinitionNew>;

public sealed class AnimalsGameModeSkinOld : ACreaturesGameModeSkin<AnimalSkinDefinitionOld>;

public sealed class AnimalsGameModeSkinSmol : ACreaturesGameModeSkin<AnimalSkinDefinitionSmol>;
