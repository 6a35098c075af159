using Framework.Core.Services;
using Game.Model.Wallet;

namespace Game.Windows;

/// <summary>What the game adds to the window manager.</summary>
public sealed class WindowExtensions : AServiceManager<WindowExtensions>
{
    /// <summary>The currencies that the bar above everything shows; none slides it away.</summary>
    public void SetWindowCurrencies(IReadOnlyList<GameModeCurrencyID> currencies) { }

    /// <summary>A price in diamonds cannot be paid.</summary>
    public void OnInsufficientGems() { }
}
