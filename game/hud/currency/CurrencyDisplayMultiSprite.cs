namespace Game;

/// <summary>Shows an amount of a currency, and the currency's icon several times.</summary>
public sealed class CurrencyDisplayMultiSprite : CurrencyDisplay
{
    public required IReadOnlyList<Image> CurrencyImages { get; init; }

    /// <summary>Returns the currency's text colour, even if <see cref="CurrencyDisplay.SwapColors"/> is true.</summary>
    public override Color GetTextColor(CurrencyDefinition definition) => definition.CurrencySkin?.TextColor ?? default;

    protected override void SetIcon(Sprite sprite)
    {
        base.SetIcon(sprite);
        foreach (var image in CurrencyImages) image.Sprite = sprite;
    }
}
