namespace Game;

/// <param name="SpriteSize">Of the picture.</param>
public sealed record ClaimCurrencyContext(CurrencyAmount CurrencyAmount, SpriteSize SpriteSize);

/// <summary>Shows what the player has won. Who opens it has paid that, and lets it fly when it is closed.</summary>
public sealed class ClaimCurrencyWindowController : WindowControllerExtended
{
    public required CurrencyDisplay AmountDisplay { get; init; }
    public required CurrencyIconDisplay CurrencyIconDisplay { get; init; }

    /// <param name="context">Also an amount alone.</param>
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
