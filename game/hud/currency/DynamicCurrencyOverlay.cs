using System.Numerics;

namespace Game;

/// <summary>
/// A currency bar whose counters slide in when a screen or window asks for them or when money flies to them. Each currency keeps its own
/// counter.
/// </summary>
public sealed class DynamicCurrencyOverlay : CurrencyOverlay
{
    /// <summary>The currencies in the order of their counters, from left to right.</summary>
    public required IReadOnlyList<GameModeCurrencyID> CurrencyOrder { get; init; }

    /// <summary>
    /// The template for the counter of the first currency in <see cref="CurrencyOrder"/>. This counter can be placed apart from the other
    /// counters.
    /// </summary>
    public required Template<CurrencyOverlayItem> FirstItemTemplate { get; init; }

    /// <summary>The size and position of the currency counters while no window is open, or the last one is closing.</summary>
    public required (float Scale, Vector2 Position) OverScreen { get; init; }

    /// <summary>The size and position of the currency counters while a window is open.</summary>
    public required (float Scale, Vector2 Position) OverWindow { get; init; }

    public override void WillRequireCurrencies(IReadOnlyList<GameModeCurrencyID> roles)
    {
        if (roles.Count > 0) Resize(UnitorGame.WindowMgr?.WindowDetailInFocus is { State: not WindowState.Closing });
        foreach (var item in CurrencyItems)
            if (!roles.Contains(item.CurrencyController.CurrencyID)) Request(item, false);
    }

    protected override void ShowWindowCurrencies()
    {
        WillRequireCurrencies(WindowCurrencies);
        foreach (var role in WindowCurrencies) Request(GetCurrencyOverlayItemByCurrencyID(role), true);
        foreach (var role in CurrencyOrder)
        {
            foreach (var item in CurrencyItems)
                if (item.CurrencyController.CurrencyID == role) item.Object.Index = CurrencyItems.Count;
        }
    }

    protected override Template<CurrencyOverlayItem> GetTemplate(GameModeCurrencyID role) =>
        role == CurrencyOrder[0] ? FirstItemTemplate : base.GetTemplate(role);

    protected override void SetTarget(CurrencyFlyInAnimator flyIn) =>
        flyIn.TargetCurrencyOverlayItem = GetCurrencyOverlayItemByCurrencyID(flyIn.CarriedAmount.ID);

    void Resize(bool isOverWindow)
    {
        const float seconds = 0.2f;
        var (scale, position) = isOverWindow ? OverWindow : OverScreen;
        Tweens.Kill(ItemParentTransform);
        ItemParentTransform.TweenScale(scale, seconds).WithEase(Eases.OutQuad);
        ItemParentTransform.TweenAnchoredPosition(position, seconds).WithEase(Eases.OutQuad);
        foreach (var item in CurrencyItems) ((DynamicCurrencyOverlayItem)item).ShiftAmount(isOverWindow, seconds);
    }

    static void Request(CurrencyOverlayItem item, bool isRequested) => ((DynamicCurrencyOverlayItem)item).IsRequested = isRequested;
}
