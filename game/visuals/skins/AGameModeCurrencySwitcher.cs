/*
 * Copies a colour or sprite from a currency's skin to a component. The inherited Refresh calls
 * SwitchByGameMode, which resolves the role to a currency, finds the target component and passes
 * both to the subclass's Apply. The values come from the currency's own skin, not from the game
 * mode skin in the argument.
 */
namespace Game;

/// <summary>
/// Shows the colour or sprite of a currency. The currency is selected by its role in the current game mode, such as primary or rare.
/// </summary>
public abstract class AGameModeCurrencySwitcher<TTarget> : AGameModeElementSwitcher where TTarget : Component
{
    /// <summary>
    /// A new value takes effect at the next Refresh, because the setter does not trigger one.
    /// </summary>
    public required GameModeCurrencyID GameModeCurrencyID { get; set; }

    protected abstract void Apply(TTarget target, CurrencySkin? skin);

    public override void SwitchByGameMode(AGameModeSkin skin)
    {
        var currency = Currency.Instance?.GetCurrencyDefinition(GameMode.GetGameModeCurrency(GameModeCurrencyID));
        // Without a currency or a target nothing changes, but a currency without a skin still
        // reaches Apply, which must handle null.
        if (currency != null && Get<TTarget>() is { } target) Apply(target, currency.CurrencySkin);
    }
}

public sealed class GameModeCurrencyColorSwitcher : AGameModeCurrencySwitcher<Graphic>
{
    public bool UseBackgroundColor { get; init; }

    /// <summary>
    /// A missing skin makes the graphic transparent, so that it does not keep the previous
    /// currency's colour.
    /// </summary>
    protected override void Apply(Graphic target, CurrencySkin? skin) =>
        target.Color = (UseBackgroundColor ? skin?.BackgroundColor : skin?.TextColor) ?? Color.Clear;
}

public sealed class GameModeCurrencyIconSwitcher : AGameModeCurrencySwitcher<Image>
{
    public SpriteSize SpriteSize { get; init; } = SpriteSize.Normal;

    protected override void Apply(Image target, CurrencySkin? skin) => target.Sprite = skin?.GetSprite(SpriteSize) ?? Sprite.Empty;
}

public sealed class GameModeCurrrencyParticleSwitcher : AGameModeCurrencySwitcher<Particles>
{
    /// <summary>
    /// The old sprite is also replaced by the empty one if the skin exists but its ParticleSprite
    /// is null.
    /// </summary>
    protected override void Apply(Particles target, CurrencySkin? skin) => target.Sprite = skin?.ParticleSprite ?? Sprite.Empty;
}
