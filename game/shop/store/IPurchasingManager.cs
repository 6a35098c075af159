namespace Game;

/// <summary>Where the game buys. Everything is known by the id of its product.</summary>
[OnComponents]
public interface IPurchasingManager
{
    /// <summary>Whether the store is open.</summary>
    bool Initialized { get; }

    /// <inheritdoc cref="IStore.Note"/>
    string? Note { get; }

    /// <summary>The store has opened, or a purchase or restore has begun or ended.</summary>
    Signal OnStateChange { get; }

    /// <summary>The product that is being bought, or none.</summary>
    string? CurrentPurchaseID { get; }

    /// <summary>A purchase was accepted.</summary>
    Signal<string> OnInitiatingPurchase { get; }

    /// <summary>The product, whether it was bought, and else the reason. Also for what the store delivers unasked.</summary>
    Signal<string, bool, PurchaseFailureReason> OnPurchaseResult { get; }

    bool RestoringTransactions { get; }

    /// <summary>The store is open, and nothing is bought or restored now.</summary>
    bool CanBuy { get; }

    /// <summary>In place of a product while the store is closed, and of one that it does not sell.</summary>
    ProductTexts Unavailable { get; }
    ProductTexts MissingProduct { get; }

    /// <summary>None while the store is closed.</summary>
    Product? GetProduct(string productID);

    /// <returns>False when it was refused: then nothing happens.</returns>
    bool InitiatePurchase(string productID);

    void RestoreTransactions();
}
