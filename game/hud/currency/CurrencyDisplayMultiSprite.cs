namespace Game;

/// <summary>Has the icon of the currency in several places.</summary>
public sealed class CurrencyDisplayMultiSprite : CurrencyDisplay
{
    public required IReadOnlyList<Image> CurrencyImages { get; init; }

    protected override void SetIcon(Sprite sprite)
    {
        base.SetIcon(sprite);
        foreach (var image in CurrencyImages) image.Sprite = sprite;
    }
}
