namespace Game;

/// <summary>Why nothing was bought.</summary>
public enum PurchaseFailureReason { Unknown, Cancelled, Declined, NotInCatalogue }

/// <summary>Why a store stays closed.</summary>
public enum InitializationFailureReason { PurchasingUnavailable, NoProductsAvailable, AppNotKnown }

/// <summary>What the game wants to sell.</summary>
/// <param name="Price">In dollars. A store that knows its own prices leaves it aside.</param>
/// <param name="Picture">For a store that asks the player itself.</param>
public sealed record CatalogueEntry(string ProductID, string TitleTerm, decimal Price, Sprite Picture);

/// <summary>What the player reads of a product.</summary>
public sealed record ProductTexts(string Title, string Description, string Price);

/// <summary>A product as the store sells it, in the player's language and money.</summary>
/// <param name="IsoCurrencyCode">Such as "EUR".</param>
public sealed record Product(string ID, ProductTexts Texts, decimal LocalizedPrice, string IsoCurrencyCode);

/// <param name="Number">No other purchase has the same.</param>
public sealed record Purchase(string Number, string ProductID);

/// <summary>
/// Sells products. It answers on the main thread, on a later frame than the call, and once. A paid purchase comes again after each opening
/// and whenever the player asks for what he has bought, until it is confirmed.
/// </summary>
[OnComponents]
public interface IStore
{
    /// <summary>Something that the player should know wherever the game sells.</summary>
    string? Note { get; }

    /// <summary>Once a run.</summary>
    void Open(IReadOnlyList<CatalogueEntry> catalogue, IStoreListener listener);

    /// <summary>None for one that it does not sell.</summary>
    Product? GetProduct(string productID);

    void Buy(string productID);

    /// <summary>The player has what he paid for, also after a crash.</summary>
    void Confirm(string purchaseNumber);

    void RestoreTransactions();
}

/// <summary>Hears what a store has to say.</summary>
public interface IStoreListener
{
    void OnInitialized();

    /// <summary>It stays closed for the rest of the run.</summary>
    void OnInitializeFailed(InitializationFailureReason reason);

    /// <summary>A product was paid, now or in an earlier run.</summary>
    void OnPurchaseComplete(Purchase purchase);
    void OnPurchaseFailed(string productID, PurchaseFailureReason reason);

    /// <summary>All that was bought earlier has been delivered again.</summary>
    void OnTransactionsRestored();
}
