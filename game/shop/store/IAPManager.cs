namespace Game;

/// <summary>
/// Buys products from the store, one at a time. Listeners give the rewards. A purchase is not confirmed to the store until its reward and
/// its id are saved on disk. If the store delivers the same purchase again, the saved id prevents a second reward.
/// </summary>
public class IAPManager : AServiceManager<IPurchasingManager>, IPurchasingManager, IStoreListener
{
    /// <summary>
    /// The translation keys of the texts for a product that cannot be bought, because the store service is not ready or does not sell it.
    /// </summary>
    public sealed record TermsOfProduct(TermSelector Title, TermSelector Description, TermSelector Price)
    {
        public ProductTexts Texts => new(Title.GetTranslation(), Description.GetTranslation(), Price.GetTranslation());
    }

    bool _isOpening;

    public required IStore Store { get; init; }
    public required IReadOnlyList<CatalogueEntry> Catalogue { get; init; }

    /// <summary>The listeners for purchases, in the order in which they are notified. Each listener handles certain products.</summary>
    public required IReadOnlyList<APurchaseListener> PurchaseListeners { get; init; }
    public required TermsOfProduct UnavailableTerms { get; init; }
    public required TermsOfProduct MissingProductTerms { get; init; }

    /// <summary>Whether to refuse purchases of products that no listener handles, because the player would get nothing for them.</summary>
    public bool CheckListenerBeforePurchase { get; init; } = true;
    public bool InitializeOnCreation { get; init; } = true;

    public bool Initialized { get; private set; }
    public string? CurrentPurchaseID { get; private set; }
    public bool PurchaseInProgress => !string.IsNullOrEmpty(CurrentPurchaseID);
    public bool RestoringTransactions { get; private set; }
    public bool CanBuy => Initialized && !PurchaseInProgress && !RestoringTransactions;
    public string? Note => Initialized ? Store.Note : null;
    public ProductTexts Unavailable => UnavailableTerms.Texts;
    public ProductTexts MissingProduct => MissingProductTerms.Texts;

    public Signal OnStateChange { get; } = new();
    public Signal<string> OnInitiatingPurchase { get; } = new();
    public Signal<string, bool, PurchaseFailureReason> OnPurchaseResult { get; } = new();

    /// <summary>Dispatched with the id of a product when the player has received what was bought.</summary>
    public Signal<string> OnPurchaseClaimed { get; } = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (InitializeOnCreation) InitializePurchasing();
    }

    public void InitializePurchasing()
    {
        if (_isOpening) return;
        _isOpening = true;
        Store.Open(Catalogue, this);
    }

    public Product? GetProduct(string productID) => Initialized ? Store.GetProduct(productID) : null;

    /// <summary>
    /// Whether the product is in the game's catalogue, even if the store does not sell it. Always false while the store service is not
    /// ready.
    /// </summary>
    public bool HasProductInCatalog(string productID) => Initialized && Catalogue.Any(entry => entry.ProductID == productID);

    public bool InitiatePurchase(string productID)
    {
        if (!CanBuy || CheckListenerBeforePurchase && !ListenersOf(productID).Any()) return false;
        CurrentPurchaseID = productID;
        OnInitiatingPurchase.Dispatch(productID);
        Store.Buy(productID);
        foreach (var listener in ListenersOf(productID)) listener.OnPurchaseInitiated(productID);
        OnStateChange.Dispatch();
        return true;
    }

    public void RestoreTransactions()
    {
        if (!CanBuy) return;
        RestoringTransactions = true;
        OnStateChange.Dispatch();
        Store.RestoreTransactions();
    }

    public virtual void OnInitialized()
    {
        Initialized = WaitForDataToLoad.IsIAPManagerLoadingDone = true;
        OnStateChange.Dispatch();
    }

    public virtual void OnInitializeFailed(InitializationFailureReason reason)
    {
        WaitForDataToLoad.IsIAPManagerLoadingDone = true;
        GameLog.Write($"the store stays closed: {reason}");
    }

    public void OnPurchaseComplete(Purchase purchase)
    {
        var (number, productID) = purchase;
        // without a reward, the purchase is not confirmed, so that the store delivers it again
        if (!SaveData.AppData.HasClaimedPurchase(number) && !Reward(number, productID)) return;
        SavingManager.DoWhenWritten(() => Store.Confirm(number));
    }

    /// <returns>Whether a listener has given the reward for the purchase.</returns>
    bool Reward(string number, string productID)
    {
        bool isClaimed = false;
        foreach (var listener in ListenersOf(productID)) isClaimed |= !listener.ProcessPurchase(productID);
        if (isClaimed) SaveData.AppData.RegisterClaimedPurchase(number);
        End(productID, successful: true, PurchaseFailureReason.Unknown);
        if (isClaimed) OnPurchaseClaimed.Dispatch(productID);
        return isClaimed;
    }

    public void OnPurchaseFailed(string productID, PurchaseFailureReason reason)
    {
        foreach (var listener in ListenersOf(productID)) listener.OnPurchaseFailed(productID, reason);
        End(productID, successful: false, reason);
    }

    public void OnTransactionsRestored()
    {
        RestoringTransactions = false;
        OnStateChange.Dispatch();
    }

    void End(string productID, bool successful, PurchaseFailureReason reason)
    {
        if (CurrentPurchaseID == productID) CurrentPurchaseID = null;
        OnPurchaseResult.Dispatch(productID, successful, reason);
        OnStateChange.Dispatch();
    }

    IEnumerable<APurchaseListener> ListenersOf(string productID) =>
        PurchaseListeners.Where(listener => listener.IsListeningToId(productID));
}

/// <summary>
/// Connects to the store service when the first game mode has been loaded. The service can then deliver earlier purchases, whose rewards
/// need a game mode.
/// </summary>
public sealed class UnitorIAPManager : IAPManager
{
    protected override void OnCreated()
    {
        base.OnCreated();
        GameMode.DoWhenLoaded(InitializePurchasing);
    }
}
