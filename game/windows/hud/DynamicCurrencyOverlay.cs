/*
 * Decides which counters of the currency bar are requested, and creates a counter when its
 * currency is first needed. SetWindowCurrencies withdraws the requests of unlisted currencies
 * through WillRequireCurrencies, then requests the listed ones that the bar shows, and finally
 * sorts the counters.
 */
using Game.Model.Wallet;

namespace Game.Windows.Hud;

/// <summary>A bar whose counters slide in when they are wanted or money flies to them. Each currency keeps its counter.</summary>
public sealed class DynamicCurrencyOverlay : CurrencyOverlay
{
    /// <summary>From left to right.</summary>
    public required IReadOnlyList<GameModeCurrencyID> CurrencyOrder { private get; init; }

    public override void WillRequireCurrencies(IReadOnlyList<GameModeCurrencyID> roles)
    {
        foreach (var item in CurrencyItems)
            if (!roles.Contains(item.CurrencyController.CurrencyID)) Request(item, false);
    }

    public override void SetWindowCurrencies(IReadOnlyList<GameModeCurrencyID> roles)
    {
        WillRequireCurrencies(roles);
        foreach (var role in roles.Where(IsShownInBar)) Request(GetItem(role), true);
        // Sends each counter in turn to the end, so that they finish in the order of
        // CurrencyOrder, behind those it doesn't list.
        foreach (var role in CurrencyOrder)
            if (CurrencyItems.Find(item => item.CurrencyController.CurrencyID == role) is { } item) item.Object.Index = CurrencyItems.Count;
    }

    protected override void Direct(CurrencyFlyInAnimator flyIn) => flyIn.TargetCurrencyOverlayItem = GetShownItem(flyIn.Load.ID);

    /// <summary>
    /// The cast requires that the overlay creates its items as DynamicCurrencyOverlayItem.
    /// </summary>
    static void Request(CurrencyOverlayItem item, bool isRequested) => ((DynamicCurrencyOverlayItem)item).IsRequested = isRequested;

    CurrencyOverlayItem GetItem(GameModeCurrencyID role)
    {
        var item = CurrencyItems.Find(item => item.CurrencyController.CurrencyID == role);
        if (item != null) return item;
        item = AddCurrencyOverlayItem();
        item.CurrencyController.CurrencyID = role;
        return item;
    }
}
