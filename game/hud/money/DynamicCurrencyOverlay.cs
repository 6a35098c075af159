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

    public override void SetWindowCurrencies(IReadOnlyList<GameModeCurrencyID> roles)
    {
        WillRequireCurrencies(roles);
        foreach (var role in roles.Where(IsShownInBar)) Request(GetItem(role), true);
        foreach (var role in CurrencyOrder)
            if (CurrencyItems.Find(item => item.CurrencyController.CurrencyID == role) is { } item) item.Object.Index = CurrencyItems.Count;
    }

    protected override void Direct(CurrencyFlyInAnimator flyIn) => flyIn.TargetCurrencyOverlayItem = GetShownItem(flyIn.Load.ID);

    void Resize(bool isOverWindow)
    {
        const float seconds = 0.2f;
        var (scale, place) = isOverWindow ? OverWindow : OverScreen;
        Tweens.Kill(ItemParentTransform);
        ItemParentTransform.TweenScale(scale, seconds).By(Eases.OutQuad);
        ItemParentTransform.TweenAnchoredPosition(place, seconds).By(Eases.OutQuad);
        foreach (var item in CurrencyItems) ((DynamicCurrencyOverlayItem)item).ShiftAmount(isOverWindow, seconds);
    }

    static void Request(CurrencyOverlayItem item, bool isRequested) => ((DynamicCurrencyOverlayItem)item).IsRequested = isRequested;

    CurrencyOverlayItem GetItem(GameModeCurrencyID role)
    {
        var item = CurrencyItems.Find(item => item.CurrencyController.CurrencyID == role);
        if (item != null) return item;
        item = AddCurrencyOverlayItem(role == CurrencyOrder[0] ? FirstItemTemplate : null);
        item.Role = role;
        return item;
    }
}
