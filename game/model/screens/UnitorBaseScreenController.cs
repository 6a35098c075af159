namespace Game;

/// <summary>A screen of this game.</summary>
public abstract class UnitorBaseScreenController : BaseScreenController
{
    bool _hidesCurrencies;

    /// <summary>What the currency bar shows while the screen has the focus.</summary>
    public IReadOnlyList<GameModeCurrencyID> CurrenciesInOverlay { get; init; } = [];

    /// <summary>Whether an advert may stand at the edge.</summary>
    public bool ShowBanner { get; init; }

    /// <summary>For what takes the whole screen without being a window.</summary>
    public bool HidesCurrencies
    {
        set
        {
            _hidesCurrencies = value;
            if (HasFocus) ShowCurrencies();
        }
    }

    protected override void OnScreenFocusChange(bool hasFocus)
    {
        if (hasFocus) ShowCurrencies();
    }

    void ShowCurrencies() => UnitorGame.WindowExt?.SetWindowCurrencies(_hidesCurrencies ? [] : CurrenciesInOverlay);
}
