using Framework.View.Screens;
using Game.Model.Root;
using Game.Model.Wallet;

namespace Game.Model.Screens;

/// <summary>A screen of this game.</summary>
public abstract class UnitorBaseScreenController : BaseScreenController
{
    /// <summary>What the currency bar shows while the screen has the focus.</summary>
    public IReadOnlyList<GameModeCurrencyID> CurrenciesInOverlay { get; init; } = [];

    /// <summary>Whether an advert may stand at the edge.</summary>
    public bool ShowBanner { get; init; }

    protected override void OnScreenFocusChange(bool hasFocus)
    {
        if (hasFocus) ShowCurrencies(CurrenciesInOverlay);
    }

    protected static void ShowCurrencies(IReadOnlyList<GameModeCurrencyID> currencies) =>
        UnitorGame.WindowExt.OrNone()?.SetWindowCurrencies(currencies);
}
