namespace Game;

/// <summary>The text effect and the colours in which a skin shows the primary currency.</summary>
public sealed record MainCurrencySkin
{
    public TextEffect CurrencyFontMaterial { get; init; } = TextEffect.Plain;
    public Color BackgroundColor { get; init; } = Color.White;
    public Color MainCurrencyColor { get; init; } = Color.White;
    public Color CurrencyPerSecondColor { get; init; } = Color.White;
    public Color GlowColor { get; init; } = Color.White;

    /// <summary>The colour in which the amount flashes when it grows.</summary>
    public Color FlashColor { get; init; } = Color.White;
}
