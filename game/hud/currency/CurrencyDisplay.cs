using System.Globalization;

namespace Game;

/// <summary>Shows an amount of a currency, with the icon and the colours of that currency.</summary>
public class CurrencyDisplay : Component
{
    const string Unknown = "????";

    /// <summary>
    /// The amount from which even currencies without <see cref="CurrencyDefinition.ConvertCurrency"/> are shown in short form, such as
    /// 12,000K, because there is no room for more digits.
    /// </summary>
    const double AlwaysShortFrom = 1e7;

    CurrencyID _currentCurrencyID;

    public Label? TextField { get; init; }
    public Image? CurrencyImage { get; init; }
    public Image? Background { get; init; }

    public bool UpdateIcon { get; init; } = true;
    public bool UpdateTextColor { get; init; }
    public bool UpdateBkgColor { get; init; }

    /// <summary>Whether the text has the currency's background colour instead of its text colour.</summary>
    public bool SwapColors { get; init; }

    /// <summary>Whether the text is on a cream background. The text then has the colour <see cref="CurrencySkin.ColorOnCream"/>.</summary>
    public bool IsOnCream { get; init; }
    public SpriteSize SpriteSize { get; init; } = SpriteSize.Normal;

    /// <summary>
    /// Whether amounts of currencies without <see cref="CurrencyDefinition.ConvertCurrency"/> get commas, as in 1,000. Other currencies,
    /// and amounts from 10 million on, always have commas.
    /// </summary>
    public bool UsePresetFormat { get; init; } = true;

    /// <summary>
    /// The lowest amount that is shown in the short form, such as 1,235K. Currencies without
    /// <see cref="CurrencyDefinition.ConvertCurrency"/> never use this form below 10 million.
    /// </summary>
    public double ShortFrom { get; init; } = LargeCurrencyFormatter.FullDigits;

    public string Prefix { get; init; } = "";
    public string Sufix { get; init; } = "";

    /// <summary>Shows the translated <see cref="FreeTerm"/> in place of a price. Disabled while an amount is shown.</summary>
    public Localize? TextFieldLoc { get; init; }
    public TermSelector FreeTerm { get; init; } = "";

    /// <summary>The amount that was shown last.</summary>
    public double Amount { get; private set; }

    public CurrencyID CurrentCurrencyID
    {
        get => _currentCurrencyID;
        set
        {
            _currentCurrencyID = value;
            UpdateGraphic();
        }
    }

    CurrencyDefinition? Definition => Currency.Instance?.GetCurrencyDefinition(_currentCurrencyID);

    /// <summary>Shows another amount of the same currency.</summary>
    public virtual void SetCurrency(double amount)
    {
        Amount = amount;
        if (TextField == null) return;
        bool isUnknown = _currentCurrencyID == CurrencyID.Undefined && amount == 0;
        double threshold = Definition is { ConvertCurrency: true } || amount >= AlwaysShortFrom ? ShortFrom : double.PositiveInfinity;
        SetCurrencyText(isUnknown ? Unknown : double.IsFinite(threshold) ? LargeCurrencyFormatter.Convert(amount, threshold) : GetDigits(amount));
    }

    /// <summary>Formats an amount with all its digits, between the prefix and the suffix.</summary>
    public string GetFormatedValue(double amount) => Prefix + GetDigits(amount) + Sufix;

    string GetDigits(double amount) => UsePresetFormat
        ? LargeCurrencyFormatter.Convert(amount, double.PositiveInfinity)
        : amount.ToString(CultureInfo.CurrentCulture);

    public void SetCurrencyText(string text)
    {
        if (TextFieldLoc != null) TextFieldLoc.Enabled = false;
        if (TextField != null) TextField.Text = Prefix + text + Sufix;
    }

    /// <summary>Shows any text with the icon and the colours of a currency.</summary>
    /// <param name="color">A special colour for the text; null for none.</param>
    public void SetCurrencyText(CurrencyID id, string text, Color? color = null)
    {
        CurrentCurrencyID = id;
        SetCurrencyText(text);
        if (color != null && TextField != null) TextField.Color = color.Value;
    }

    /// <summary>Shows the text <see cref="FreeTerm"/> in place of a price, until an amount is shown again.</summary>
    public void SetPriceToFree()
    {
        if (TextFieldLoc != null) (TextFieldLoc.Enabled, TextFieldLoc.Term) = (true, FreeTerm.Term);
        if (CurrencyImage != null) CurrencyImage.Object.Active = false;
    }

    /// <param name="color">A special colour for the text; null for none.</param>
    public void SetCurrency(CurrencyAmount amount, Color? color = null)
    {
        CurrentCurrencyID = amount.ID;
        SetCurrency(amount.Value);
        if (color != null && amount != default && TextField != null) TextField.Color = color.Value;
    }

    void UpdateGraphic()
    {
        var definition = Definition;
        if (CurrencyImage != null) CurrencyImage.Object.Active = definition != null;
        if (definition?.CurrencySkin is not { } skin) return;
        if (UpdateIcon) SetIcon(skin.GetSprite(SpriteSize));
        if (UpdateTextColor && TextField != null) TextField.Color = GetTextColor(definition);
        if (IsOnCream && TextField != null) TextField.Color = skin.ColorOnCream;
        if (UpdateBkgColor && Background != null) Background.Color = skin.BackgroundColor;
    }

    /// <summary>Returns the colour for texts about a currency. It is transparent if the currency has no skin.</summary>
    public virtual Color GetTextColor(CurrencyDefinition definition) =>
        (SwapColors ? definition.CurrencySkin?.BackgroundColor : definition.CurrencySkin?.TextColor) ?? default;

    /// <summary>
    /// Returns the colour for backgrounds behind a currency. It is transparent if the currency has no skin. Not used for
    /// <see cref="Background"/>, which gets the background colour of the currency's skin.
    /// </summary>
    public virtual Color GetBackgroundColor(CurrencyDefinition definition) =>
        (SwapColors ? definition.CurrencySkin?.TextColor : definition.CurrencySkin?.BackgroundColor) ?? default;

    protected virtual void SetIcon(Sprite sprite)
    {
        if (CurrencyImage != null) CurrencyImage.Sprite = sprite;
    }
}
