using System.Collections;

namespace Game;

/// <summary>Converts the gold bars that a player still has into tools, because gold bars can no longer be won.</summary>
public sealed class ConvertGoldBarsToTools : Component
{
    const double ConversionRate = 0.05, MaxTools = 300;

    protected override void OnStarted() => StartRoutine(Convert());

    IEnumerator Convert()
    {
        while (Currency.Instance is not { IsInitialized: true }) yield return null;
        var wallet = Currency.Instance!;
        double bars = wallet.GetCurrency(CurrencyID.PrestigeGoldBars);
        if (bars > 0)
        {
            wallet.AddCurrency(new(CurrencyID.TownTools, Math.Round(Math.Min(bars * ConversionRate, MaxTools))), Currency.NoFlyIn);
            wallet.SetCurrency(new(CurrencyID.PrestigeGoldBars, 0), Currency.NoFlyIn, save: true);
        }
        Object.Destroy();
    }
}
