/*
 * Puts the icon from a currency's skin into an image, without an amount.
 */
namespace Game;

public sealed class CurrencyIconDisplay : Component
{
    public required Image CurrencyImage { get; init; }
    /// <summary>
    /// A new size takes effect only at the next SetCurrency call.
    /// </summary>
    public SpriteSize SpriteSize { get; set; } = SpriteSize.Normal;

    public void SetCurrency(CurrencyID id)
    {
        var skin = Currency.Instance?.GetCurrencyDefinition(id)?.CurrencySkin;
        CurrencyImage.SetSprite(skin?.GetSprite(SpriteSize));
    }
}
