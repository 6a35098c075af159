namespace Game;

/// <summary>The base class of the game's screens. It sets what the currency bar shows.</summary>
public abstract class UnitorBaseScreenController : BaseScreenController, IWindowManagerUpdateCallback
{
    bool _hidesCurrencies;

    /// <summary>The currencies that the currency bar shows while the screen has the focus.</summary>
    public IReadOnlyList<GameModeCurrencyID> CurrenciesInOverlay { get; init; } = [];

    /// <summary>Whether a banner advert may be visible on this screen.</summary>
    public bool ShowBanner { get; init; }

    /// <summary>
    /// Whether the currency bar is empty on this screen, for example while the game mode changes or a level-up pop-up is open.
    /// </summary>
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

    /// <summary>
    /// Changes the currency bar as soon as the last window begins to close. Otherwise, the counters of the window would cover the buttons at
    /// the top of the screen for a moment.
    /// </summary>
    public void OnWindowManagerUpdate(WindowEventType eventType, WindowDetail? window)
    {
        if (eventType == WindowEventType.Closing && UnitorGame.WindowMgr!.OpenedWindows.All(static open => open.State == WindowState.Closing)) ShowCurrencies();
    }

    void ShowCurrencies() => UnitorGame.WindowExt?.SetWindowCurrencies(_hidesCurrencies ? [] : CurrenciesInOverlay);
}
