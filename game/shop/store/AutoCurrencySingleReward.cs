namespace Game;

/// <summary>Puts the currency of a bundle into the wallet.</summary>
public sealed class AutoCurrencySingleReward : RewardlessPurchaseResolver
{
    /// <summary>Else nobody sees where the money comes from.</summary>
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

    /// <summary>None for a bundle that nobody knows.</summary>
    public static CurrencyAmount? GetBundleReward(string bundleID) => Currency.Instance?.GetBundleInfo(bundleID)?.Content;

    /// <summary>Above the shop in which it was bought; what comes later waits until it can be seen.</summary>
    static void Present(CurrencyAmount content)
    {
        const string window = WindowID.ClaimCurrency;
        var bought = Currency.Instance!.AddUnseen(content);
        var context = new ClaimCurrencyContext(content, SpriteSize.RewardMajor);
        if (UnitorGame.WindowMgr!.GetOpenedWindow(WindowID.IAPShop) != null) UnitorGame.WindowMgr.OpenWindowOnRoot(window, context, _ => bought.Show(parts: 3));
        else UnitorGame.WindowExt!.EnqueuePopUp(window, context, _ => bought.Show(parts: 3));
    }
}

/// <summary>Buys a bundle, and shows what is in it.</summary>
public sealed class CurrencyPurchaseButton : IAPPurchaseButton
{
    public required CurrencyDisplay DisplayAmount { get; init; }

    /// <summary>What is in the bundle.</summary>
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
