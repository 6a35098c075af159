namespace Game;

/// <summary>A text effect and colours for the primary currency. Not used by the game.</summary>
public sealed record MainCurrencySkin
{
    public TextEffect CurrencyFontMaterial { get; init; } = TextEffect.Plain;
    public Color BackgroundColor { get; init; } = Color.White;
    public Color MainCurrencyColor { get; init; } = Color.White;
    public Color CurrencyPerSecondColor { get; init; } = Color.White;
    public Color GlowColor { get; init; } = Color.White;
    public Color FlashColor { get; init; } = Color.White;
}
