using System.Globalization;

namespace Game;

/// <summary>Shows an amount of a currency with its icon and colours. Which amount, its owner says.</summary>
public class CurrencyDisplay : Component
{
    const string Unknown = "????";

    /// <summary>Of currencies that are shown with all their digits. There is no room for more.</summary>
    const double MaxDigits = 1e7;

    CurrencyID _currentCurrencyID;

    public Label? TextField { get; init; }
    public Image? CurrencyImage { get; init; }
    public Image? Background { get; init; }

    public bool UpdateIcon { get; init; } = true;
    public bool UpdateTextColor { get; init; }
    public bool UpdateBkgColor { get; init; }

    /// <summary>The text takes the colour that is meant for backgrounds.</summary>
    public bool SwapColors { get; init; }

    /// <summary>The text stands on a light sheet, and takes the colour for that.</summary>
    public bool IsOnCream { get; init; }
    public SpriteSize SpriteSize { get; init; } = SpriteSize.Normal;

    /// <summary>Between three digits there is a comma. Without it the number is plain.</summary>
    public bool UsePresetFormat { get; init; } = true;

    /// <summary>Less where there is room for a few digits only.</summary>
    public double ShortFrom { get; init; } = LargeCurrencyFormatter.FullDigits;

    /// <summary>Stand before and behind the amount.</summary>
    public string Prefix { get; init; } = "";
    public string Sufix { get; init; } = "";

    /// <summary>On the label, for what costs nothing.</summary>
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
        double threshold = Definition is { ConvertCurrency: true } || amount >= MaxDigits ? ShortFrom : double.PositiveInfinity;
        SetCurrencyText(isUnknown ? Unknown : double.IsFinite(threshold) ? LargeCurrencyFormatter.Convert(amount, threshold) : GetDigits(amount));
    }

    /// <summary>An amount with all of its digits, and what stands before and behind it.</summary>
    public string GetFormatedValue(double amount) => Prefix + GetDigits(amount) + Sufix;

    string GetDigits(double amount) => UsePresetFormat
        ? LargeCurrencyFormatter.Convert(amount, double.PositiveInfinity)
        : amount.ToString(CultureInfo.CurrentCulture);

    public void SetCurrencyText(string text)
    {
        if (TextFieldLoc != null) TextFieldLoc.Enabled = false;
        if (TextField != null) TextField.Text = Prefix + text + Sufix;
    }

    /// <summary>A text of one's own, in the look of a currency.</summary>
    /// <param name="color">Of the text, in place of the currency's own.</param>
    public void SetCurrencyText(CurrencyID id, string text, Color? color = null)
    {
        CurrentCurrencyID = id;
        SetCurrencyText(text);
        if (color != null && TextField != null) TextField.Color = color.Value;
    }

    /// <summary>Says that it costs nothing, until an amount is shown again.</summary>
    public void SetPriceToFree()
    {
        if (TextFieldLoc != null) (TextFieldLoc.Enabled, TextFieldLoc.Term) = (true, FreeTerm.Term);
        if (CurrencyImage != null) CurrencyImage.Object.Active = false;
    }

    /// <param name="color">Of the text, in place of the currency's own.</param>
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

    /// <summary>Nothing is seen of a currency without a look.</summary>
    public Color GetTextColor(CurrencyDefinition definition) =>
        (SwapColors ? definition.CurrencySkin?.BackgroundColor : definition.CurrencySkin?.TextColor) ?? default;

    /// <inheritdoc cref="GetTextColor"/>
    public Color GetBackgroundColor(CurrencyDefinition definition) =>
        (SwapColors ? definition.CurrencySkin?.TextColor : definition.CurrencySkin?.BackgroundColor) ?? default;

    protected virtual void SetIcon(Sprite sprite)
    {
        if (CurrencyImage != null) CurrencyImage.Sprite = sprite;
    }
}
