using System.Collections;
using System.Globalization;
using Newtonsoft.Json;

namespace Game;

/// <summary>
/// Sells products for toy money instead of real money. The player gets some toy money every day. Like an online store, this store answers
/// after a delay. If the game is killed before a paid product is delivered, the product is delivered at the next start.
/// </summary>
public sealed class ToyStore : Component, IStore
{
    const float SecondsToOpen = 0.5f, SecondsToDeliver = 0.8f;
    const string CurrencyCode = "USD";

    /// <summary>
    /// The toy money that the player spends in the store instead of real money: the initial amount, the maximum, and the amount that is
    /// added per day, in cents.
    /// </summary>
    static readonly RemoteConfigField<RegeneratingCurrencyConfig> Purse =
        new("toy_money", new() { InitialDeposit = 500, RegenMax = 3000, RegenPerDay = 50 });

    IReadOnlyList<CatalogueEntry> _catalogue = [];
    IStoreListener _listener = null!;
    RegeneratingCurrency _purse = null!;
    JsonDataStorageDirty<ToyStoreSO> _storage = null!;

    /// <summary>
    /// The translation key of the message that shows how much money the player can still spend. The amount is the parameter "PARAM1".
    /// </summary>
    public required string NoteTerm { get; init; }
    public required string NotEnoughMoneyTerm { get; init; }

    /// <summary>Creates the content of the confirmation window from the product, its price and the money that the player has.</summary>
    public required Func<CatalogueEntry, string, string, object> Question { get; init; }
    public required WindowDefinition ConfirmationWindow { get; init; }

    public string Note => Terms.Fill(Terms.Translate(NoteTerm), _ => Write(Money));

    decimal Money => _purse.CurrentValue / 100m;

    public void Open(IReadOnlyList<CatalogueEntry> catalogue, IStoreListener listener)
    {
        (_catalogue, _listener) = (catalogue, listener);
        if (!ServiceSettings.Current.Online)
        {
            Answer(0, () => listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable));
            return;
        }
        var defaults = (RegeneratingCurrencyConfig)Purse.DefaultValue!;
        _purse = new("toy_money", defaults);
        if (Purse.Value != defaults) _purse.Override(Purse.Value.InitialDeposit, Purse.Value.RegenMax, Purse.Value.RegenPerDay);
        _storage = new("toystore", "wooden");
        _storage.LoadAsync(_ => Answer(SecondsToOpen, () =>
        {
            listener.OnInitialized();
            Deliver();
        }));
    }

    protected override void OnDestroyed() => _storage?.Dispose();

    public Product? GetProduct(string productID) => Find(productID) is { } entry
        ? new(productID, new(Terms.Translate(entry.TitleTerm), "", Write(entry.Price)), entry.Price, CurrencyCode)
        : null;

    public void Buy(string productID)
    {
        if (Find(productID) is not { } entry) Refuse(productID, PurchaseFailureReason.NotInCatalogue);
        else if (entry.Price > Money)
        {
            HintMessagesManager.SpawnMessage(NotEnoughMoneyTerm, HintMessagesManager.ColorNegative, UnitorGame.WindowMgr!.TopUI);
            Refuse(productID, PurchaseFailureReason.Declined);
        }
        else if (UnitorGame.WindowMgr!.OpenWindowOnRoot(ConfirmationWindow, Question(entry, Write(entry.Price), Write(Money))) is { } window)
            window.OnAnswer<bool>(isWanted =>
            {
                if (isWanted) Pay(entry);
                else Refuse(productID, PurchaseFailureReason.Cancelled);
            });
        else Refuse(productID, PurchaseFailureReason.Unknown);
    }

    public void Confirm(string purchaseNumber)
    {
        _storage.SaveObject.Unconfirmed.RemoveAll(purchase => purchase.Number == purchaseNumber);
        _storage.SetDirty(DirtyFlag.OnEndOfFrame);
    }

    public void RestoreTransactions() => Answer(SecondsToDeliver, () =>
    {
        Deliver();
        _listener.OnTransactionsRestored();
    });

    void Pay(CatalogueEntry entry)
    {
        var purchase = new Purchase(Guid.NewGuid().ToString("N"), entry.ProductID);
        _purse.CurrentValue -= (long)(entry.Price * 100);
        _storage.SaveObject.Unconfirmed.Add(purchase);
        _storage.SetDirty(DirtyFlag.OnEndOfFrame);
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.CashRegister);
        Answer(SecondsToDeliver, () => _listener.OnPurchaseComplete(purchase));
    }

    void Refuse(string productID, PurchaseFailureReason reason) => Answer(0, () => _listener.OnPurchaseFailed(productID, reason));

    void Deliver()
    {
        foreach (var purchase in _storage.SaveObject.Unconfirmed.ToArray()) _listener.OnPurchaseComplete(purchase);
    }

    void Answer(float seconds, Action answer) => StartRoutine(Later(seconds, answer));

    static IEnumerator Later(float seconds, Action answer)
    {
        yield return null;
        yield return Wait.RealSeconds(seconds);
        answer();
    }

    CatalogueEntry? Find(string productID) => _catalogue.FirstOrDefault(entry => entry.ProductID == productID);

    static string Write(decimal price) => price.ToString("C", CultureInfo.GetCultureInfo("en-US"));
}

public sealed class ToyStoreSO : AJsonSaveObjectDirty
{
    [JsonProperty("paid")] public List<Purchase> Unconfirmed { get; private set; } = [];

    public override void WriteDefaults() => Unconfirmed = [];
}
