namespace Game;

/// <summary>Buys products from the store. All ids are product ids.</summary>
[OnComponents]
public interface IPurchasingManager
{
    /// <summary>Whether the store service that sells the game's products is ready.</summary>
    bool Initialized { get; }

    /// <inheritdoc cref="IStore.Note"/>
    string? Note { get; }

    /// <summary>Dispatched when the store service has become ready, and when a purchase or a restore has begun or ended.</summary>
    Signal OnStateChange { get; }

    /// <summary>The id of the product that is being bought, or null if there is none.</summary>
    string? CurrentPurchaseID { get; }

    /// <summary>Dispatched with the id of a product when its purchase begins.</summary>
    Signal<string> OnInitiatingPurchase { get; }

    /// <summary>
    /// Dispatched when a purchase has ended: with the product's id, whether it was bought, and the reason if it was not. Also dispatched
    /// for earlier purchases that the store delivers.
    /// </summary>
    Signal<string, bool, PurchaseFailureReason> OnPurchaseResult { get; }

    bool RestoringTransactions { get; }

    /// <summary>Whether the store service is ready and no purchase or restore is in progress.</summary>
    bool CanBuy { get; }

    /// <summary>The texts that are shown instead of a product's own texts while the store service is not ready.</summary>
    ProductTexts Unavailable { get; }

    /// <summary>The texts that are shown for a product that the store does not sell.</summary>
    ProductTexts MissingProduct { get; }

    /// <summary>Returns a product as the store sells it, or null if the store service is not ready or does not sell it.</summary>
    Product? GetProduct(string productID);

    /// <returns>False if the purchase was refused. Then no result is dispatched.</returns>
    bool InitiatePurchase(string productID);

    void RestoreTransactions();
}
