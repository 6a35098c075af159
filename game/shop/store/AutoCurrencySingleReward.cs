namespace Game;

/// <summary>Gives the player the currency of a purchased bundle.</summary>
public sealed class AutoCurrencySingleReward : RewardlessPurchaseResolver
{
    /// <summary>Whether a window shows the player the purchased currency.</summary>
    public bool OpenRewardWindowAfterPurchase { get; init; } = true;

    protected override bool ApplyReward(string productID)
    {
        if (GetBundleReward(productID) is not { } content)
        {
            GameLog.Error($"the product \"{productID}\" was bought, and nobody knows what is in it");
            return false;
        }
        if (OpenRewardWindowAfterPurchase) Present(content);
        else Currency.Instance!.AddCurrency(content, save: true);
        return true;
    }

    /// <summary>Returns the currency in a bundle, or null if the bundle is unknown.</summary>
    public static CurrencyAmount? GetBundleReward(string bundleID) => Currency.Instance?.GetBundleInfo(bundleID)?.Content;

    /// <summary>
    /// Opens a window that shows the purchased currency: at once if the shop is still open, otherwise as a queued pop-up.
    /// </summary>
    static void Present(CurrencyAmount content)
    {
        const string window = WindowID.ClaimCurrency;
        var bought = Currency.Instance!.AddUnseen(content);
        var context = new ClaimCurrencyContext(content, SpriteSize.RewardMajor);
        if (UnitorGame.WindowMgr!.GetOpenedWindow(WindowID.IAPShop) != null) UnitorGame.WindowMgr.OpenWindowOnRoot(window, context, _ => bought.Show(parts: 3));
        else UnitorGame.WindowExt!.EnqueuePopUp(window, context, _ => bought.Show(parts: 3));
    }
}

/// <summary>Buys a bundle of currency, and shows how much is in it.</summary>
public sealed class CurrencyPurchaseButton : IAPPurchaseButton
{
    public required CurrencyDisplay DisplayAmount { get; init; }

    /// <summary>The currency in the bundle that this button buys.</summary>
    public CurrencyAmount Reward
    {
        get;
        set
        {
            field = value;
            DisplayAmount.SetCurrency(value);
        }
    }

    protected override void OnStateChange()
    {
        base.OnStateChange();
        if (AutoCurrencySingleReward.GetBundleReward(ProductID) is { } content) Reward = content;
        else if (AGame.Service<IPurchasingManager>() is { Initialized: true })
            GameLog.Warn($"[{nameof(CurrencyPurchaseButton)}] Bundle for product '{ProductID}' not found");
    }
}
