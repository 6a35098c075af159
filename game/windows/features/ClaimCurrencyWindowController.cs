namespace Game;

/// <param name="SpriteSize">The size of the currency's sprite in the window.</param>
public sealed record ClaimCurrencyContext(CurrencyAmount CurrencyAmount, SpriteSize SpriteSize);

/// <summary>Shows an amount that the player has received. The caller adds the amount to the wallet.</summary>
public sealed class ClaimCurrencyWindowController : WindowControllerExtended
{
    public required CurrencyDisplay AmountDisplay { get; init; }
    public required CurrencyIconDisplay CurrencyIconDisplay { get; init; }

    /// <param name="context">A <see cref="ClaimCurrencyContext"/>, or only a <see cref="CurrencyAmount"/>.</param>
    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        if (context is CurrencyAmount amount) context = new ClaimCurrencyContext(amount, SpriteSize.RewardMajor);
        if (context is ClaimCurrencyContext won)
        {
            AmountDisplay.SetCurrency(won.CurrencyAmount);
            CurrencyIconDisplay.SpriteSize = won.SpriteSize;
            CurrencyIconDisplay.SetCurrency(won.CurrencyAmount.ID);
        }
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.CashRegister);
    }
}
