namespace Game;

/// <summary>The base class of skins whose units are all of the same type.</summary>
public abstract class BaseGameModeSkin<TUnit> : AGameModeSkin where TUnit : AUnitSkinDefinition
{
    /// <inheritdoc cref="AGameModeSkin.UnitSkins"/>
    public new required IReadOnlyList<TUnit> UnitSkins { get; init => base.UnitSkins = field = value; }

    public sealed override Template? GetUnitTemplateInSlot(AUnitSkinDefinition unit) => GetViewInSlot(unit as TUnit);

    public override Template? GetUnitTemplateOnTrack(AUnitSkinDefinition unit) => GetViewOnTrack(unit as TUnit);

    /// <param name="unit">The skin of the unit; null if that skin is not a <typeparamref name="TUnit"/>.</param>
    protected abstract Template? GetViewInSlot(TUnit? unit);

    /// <inheritdoc cref="GetViewInSlot"/>
    protected virtual Template? GetViewOnTrack(TUnit? unit) => GetViewInSlot(unit);
}
