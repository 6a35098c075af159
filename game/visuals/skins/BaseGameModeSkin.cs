namespace Game;

/// <summary>A look for units of one kind, so that its list can hold no others.</summary>
public abstract class BaseGameModeSkin<TUnit> : AGameModeSkin where TUnit : AUnitSkinDefinition
{
    /// <inheritdoc cref="AGameModeSkin.UnitSkins"/>
    public new required IReadOnlyList<TUnit> UnitSkins { get; init => base.UnitSkins = field = value; }

    public sealed override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => GetViewInSlot(unit as TUnit);

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => GetViewOnTrack(unit as TUnit);

    /// <param name="unit">None for a unit of another kind.</param>
    protected abstract Template? GetViewInSlot(TUnit? unit);

    /// <inheritdoc cref="GetViewInSlot"/>
    protected virtual Template? GetViewOnTrack(TUnit? unit) => GetViewInSlot(unit);
}
