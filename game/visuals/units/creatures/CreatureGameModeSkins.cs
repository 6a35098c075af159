namespace Game;

/// <summary>A look with units that live on their places. None of them is ever seen on a road.</summary>
public abstract class ACreaturesGameModeSkin<TUnit> : BaseGameModeSkin<TUnit> where TUnit : ACreatureSkinDefinition
{
    public required Template DefaultUnitTemplate { get; init; }

    protected override Template? GetViewInSlot(TUnit? unit) => unit?.TemplateOverride ?? DefaultUnitTemplate;

    protected override Template? GetViewOnTrack(TUnit? unit) => null;
}

public sealed class SharksGameModeSkin : ACreaturesGameModeSkin<SharkSkinDefinition>;

public sealed class AnimalsGameModeSkinNew : ACreaturesGameModeSkin<AnimalSkinDefinitionNew>;

public sealed class AnimalsGameModeSkinSmol : ACreaturesGameModeSkin<AnimalSkinDefinitionSmol>;

/// <summary>A look with whole figures, each with a template of its own.</summary>
public sealed class AnimalsGameModeSkinOld : BaseGameModeSkin<AnimalSkinDefinitionOld>
{
    protected override Template? GetViewInSlot(AnimalSkinDefinitionOld? unit) => unit?.Template;
}
