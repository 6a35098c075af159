using System.Numerics;

namespace Game;

/// <summary>A bar whose counters slide in when they are wanted or money flies to them. Each currency keeps its counter.</summary>
public sealed class DynamicCurrencyOverlay : CurrencyOverlay
{
    /// <summary>From left to right.</summary>
    public required IReadOnlyList<GameModeCurrencyID> CurrencyOrder { get; init; }

    /// <summary>For the first one of the order, which may stand apart.</summary>
    public required Template<CurrencyOverlayItem> FirstItemTemplate { get; init; }

    /// <summary>The counters of a window are larger than those of a screen, and stand elsewhere.</summary>
    public required (float Scale, Vector2 Place) OverScreen { get; init; }
    public required (float Scale, Vector2 Place) OverWindow { get; init; }

    public override void WillRequireCurrencies(IReadOnlyList<GameModeCurrencyID> roles)
    {
        if (roles.Count > 0) Resize(UnitorGame.WindowMgr?.WindowDetailInFocus != null);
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

    protected override void Direct(CurrencyFlyInAnimator flyIn) =>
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
