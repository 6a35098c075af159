namespace Game;

/// <summary>A game mode skin whose units are living creatures. They stay in their slots and never appear on the track.</summary>
public abstract class ACreaturesGameModeSkin<TUnit> : BaseGameModeSkin<TUnit> where TUnit : ACreatureSkinDefinition
{
    public required Template DefaultUnitTemplate { get; init; }

    protected override Template? GetViewInSlot(TUnit? unit) => unit?.TemplateOverride ?? DefaultUnitTemplate;

    protected override Template? GetViewOnTrack(TUnit? unit) => null;
}

public sealed class SharksGameModeSkin : ACreaturesGameModeSkin<SharkSkinDefinition>;

public sealed class AnimalsGameModeSkinNew : ACreaturesGameModeSkin<AnimalSkinDefinitionNew>;

public sealed class AnimalsGameModeSkinSmol : ACreaturesGameModeSkin<AnimalSkinDefinitionSmol>;

/// <summary>A game mode skin in which each animal defines its own view.</summary>
public sealed class AnimalsGameModeSkinOld : BaseGameModeSkin<AnimalSkinDefinitionOld>
{
    protected override Template? GetViewInSlot(AnimalSkinDefinitionOld? unit) => unit?.Template;
}
