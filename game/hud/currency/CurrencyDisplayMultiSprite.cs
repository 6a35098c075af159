namespace Game;

/// <summary>Shows an amount of a currency, and the currency's icon several times.</summary>
public sealed class CurrencyDisplayMultiSprite : CurrencyDisplay
{
    public required IReadOnlyList<Image> CurrencyImages { get; init; }

    protected override void SetIcon(Sprite sprite)
    {
        base.SetIcon(sprite);
        foreach (var image in CurrencyImages) image.Sprite = sprite;
    }
}
