namespace Game;

/// <summary>The colours in which a look writes its main money.</summary>
public sealed record MainCurrencySkin
{
    public TextEffect CurrencyFontMaterial { get; init; } = TextEffect.Plain;
    public Color BackgroundColor { get; init; } = Color.White;
    public Color MainCurrencyColor { get; init; } = Color.White;
    public Color CurrencyPerSecondColor { get; init; } = Color.White;
    public Color GlowColor { get; init; } = Color.White;

    /// <summary>While it is paid in.</summary>
    public Color FlashColor { get; init; } = Color.White;
}
