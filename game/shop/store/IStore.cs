namespace Game;

public enum PurchaseFailureReason { Unknown, Cancelled, Declined, NotInCatalogue }

/// <summary>Why the store service could not be initialised.</summary>
public enum InitializationFailureReason { PurchasingUnavailable, NoProductsAvailable, AppNotKnown }

/// <summary>A product that the game wants to sell.</summary>
/// <param name="Price">The price in US dollars. Ignored by a store that has its own prices.</param>
/// <param name="Picture">The sprite of the product, for a store that asks the player for confirmation in a window of the game.</param>
public sealed record CatalogueEntry(string ProductID, string TitleTerm, decimal Price, Sprite Picture);

/// <summary>The texts that describe a product to the player.</summary>
public sealed record ProductTexts(string Title, string Description, string Price);

/// <summary>A product as the store sells it, in the player's language and money.</summary>
/// <param name="IsoCurrencyCode">The ISO code of the price's currency, such as "EUR".</param>
public sealed record Product(string ID, ProductTexts Texts, decimal LocalizedPrice, string IsoCurrencyCode);

/// <param name="Number">The unique id of the purchase.</param>
public sealed record Purchase(string Number, string ProductID);

/// <summary>
/// Sells products. Answers are sent to an <see cref="IStoreListener"/>, on the main thread and in a later frame. A paid purchase that is
/// not confirmed is delivered again whenever the store opens or the player restores purchases.
/// </summary>
[OnComponents]
public interface IStore
{
    /// <summary>
    /// A message from the store to the player, such as how much money the player can still spend. Shown next to the products; null for no
    /// message.
    /// </summary>
    string? Note { get; }

    /// <summary>Opens the store. To be called only once per run of the game.</summary>
    void Open(IReadOnlyList<CatalogueEntry> catalogue, IStoreListener listener);

    /// <summary>Returns a product, or null if the store does not sell it.</summary>
    Product? GetProduct(string productID);

    void Buy(string productID);

    /// <summary>Tells the store that the reward for a purchase is saved on disk, so that the purchase is not delivered again.</summary>
    void Confirm(string purchaseNumber);

    void RestoreTransactions();
}

/// <summary>Receives the answers of an <see cref="IStore"/>.</summary>
public interface IStoreListener
{
    void OnInitialized();

    /// <summary>Called when the store could not be opened. It stays closed until the game is started again.</summary>
    void OnInitializeFailed(InitializationFailureReason reason);

    /// <summary>Called when the store delivers a paid purchase, which can be from an earlier run of the game.</summary>
    void OnPurchaseComplete(Purchase purchase);
    void OnPurchaseFailed(string productID, PurchaseFailureReason reason);

    /// <summary>Called at the end of a restore, when all purchases that were not confirmed have been delivered again.</summary>
    void OnTransactionsRestored();
}
