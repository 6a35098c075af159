using System.Numerics;

namespace Game;

/// <summary>
/// The player's wallet, with a real and a displayed amount of each currency. The displayed amount does not include what is still flying to
/// its counter. When the player pays for a reward, the reward must be added to the saved data in the same frame, so that payment and reward
/// are saved together. Only the display of the reward may be delayed, see <see cref="AddUnseen"/>.
/// </summary>
public sealed class Currency : Component
{
    /// <summary>The position to pass for an amount that should not fly to its counter. The counter then shows the amount at once.</summary>
    public static readonly Vector3 NoFlyIn = new(float.NegativeInfinity, 0, 0);

    static readonly PerRun<Currency?> ThisRun = new();

    readonly Dictionary<CurrencyID, CurrencyItem> _items = [];
    readonly List<FlyingAmount> _flying = [];
    JsonDataStorageDirty<CurrencySO> _storage = null!;

    [AliveOrNull] public static Currency? Instance => ThisRun.Value.OrNull();

    public required CurrencyDefinitions Definitions { get; init; }
    public ShopBundleDefinitions? ShopBundleDefinitions { get; init; }
    public IReadOnlyList<CurrencyMultiReward> CurrencyMultiRewards { get; init; } = [];

    /// <summary>
    /// Whether the save file is loaded and the fetch of remote values has ended. Before that, nothing can be earned or spent.
    /// </summary>
    public bool IsInitialized { get; private set; }

    /// <summary>How much of each currency the offer wall has paid so far. Call <see cref="Save"/> after a change.</summary>
    public Dictionary<CurrencyID, double> OfferWallHistory => _storage.SaveObject.OfferWallHistory;

    /// <summary>
    /// Clears <see cref="OfferWallHistory"/> if it belongs to another player number, because the server counts the payments for each player
    /// number from 0.
    /// </summary>
    public void BeginOfferWallHistory(string? playerNumber)
    {
        var save = _storage.SaveObject;
        if (save.OfferWallPlayer == playerNumber) return;
        if (save.OfferWallPlayer != null) save.OfferWallHistory.Clear();
        save.OfferWallPlayer = playerNumber;
        Save(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>
    /// Dispatched whenever an amount is set. Passes the currency, its new amount, the change, and the position from which an added amount
    /// flies to its counter.
    /// </summary>
    public Signal<CurrencyID, double, double, Vector3> SignalOnCurrencyChange { get; } = new();

    /// <summary>
    /// Dispatched when an amount should fly to its counter. Passes the amount and the position where it starts. A listener that animates
    /// this has to call <see cref="BeginFlyIn"/>.
    /// </summary>
    public Signal<CurrencyAmount, Vector3> SignalOnGainShown { get; } = new();

    /// <summary>
    /// Dispatched when the displayed amount of a currency changes, with the currency, its new displayed amount and the change.
    /// </summary>
    public Signal<CurrencyID, double, double> SignalOnCurrencyDisplayValueChange { get; } = new();

    protected override void OnCreated()
    {
        ThisRun.Value = this;
        _storage = new("curr", "gold");
        _storage.LoadAsync(_ => RemoteConfigFetcher.DoWhenFetchFinished(InitCurrency));
    }

    protected override void OnDestroyed() => _storage.Dispose();

    void InitCurrency()
    {
        foreach (var item in _storage.SaveObject.Items)
        {
            item.Value = Math.Max(0, item.Value);
            var id = CurrencyUtils.SaveIDToID(item.ID);
            item.DisplayValue = item.Value;
            if (id != CurrencyID.Undefined) _items.TryAdd(id, item);
        }
        foreach (var definition in Definitions.List)
        {
            if (_items.ContainsKey(definition.ID)) continue;
            var item = new CurrencyItem { ID = CurrencyUtils.IDToSaveID(definition.ID), Value = GetDefaultValue(definition) };
            item.DisplayValue = item.Value;
            _storage.SaveObject.Items.Add(item);
            _items[definition.ID] = item;
        }
        IsInitialized = true;
    }

    /// <summary>Returns how much of a currency a new player has. A remote value can replace the built-in amount.</summary>
    public static long GetDefaultValue(CurrencyDefinition definition) => definition.RemoteConfigID == ""
        ? definition.DefaultValue
        : new RemoteConfigField<long>(definition.RemoteConfigID, definition.DefaultValue, from: 0);

    /// <summary>
    /// Returns the definition of a currency, or null if there is none. Must be fast, because running counters call it in every frame.
    /// </summary>
    public CurrencyDefinition? GetCurrencyDefinition(CurrencyID id)
    {
        for (int i = 0; i < Definitions.List.Count; i++)
            if (Definitions.List[i].ID == id) return Definitions.List[i];
        return null;
    }

    /// <summary>Returns the price and the content of a shop bundle, or null if the product is not a bundle.</summary>
    public BundleInfo? GetBundleInfo(string id)
    {
        return ShopBundleDefinitions.OrNull()?.GetShopBundleDefinition(id) is { } bundle
            ? new(Amount(bundle.ShopPriceID, bundle.ShopPrice), Amount(bundle.ShopContentID, bundle.ShopContent))
            : null;

        static CurrencyAmount Amount(ShopID kind, int value) => new(kind switch
        {
            ShopID.RM => CurrencyID.Undefined,
            ShopID.DM => CurrencyID.Diamonds,
            ShopID.CN => CurrencyID.Coins,
        }, value);
    }

    public CurrencyMultiReward? GetFirstCurrencyMultiReward(string rewardID) =>
        CurrencyMultiRewards.FirstOrDefault(reward => reward.RewardID == rewardID);

    public CurrencyMultiReward? GetCurrencyMultiReward(string rewardID, string specialID) =>
        CurrencyMultiRewards.FirstOrDefault(reward => (reward.RewardID, reward.SpecialID) == (rewardID, specialID));

    /// <summary>The player's coins; -1 before the wallet is loaded.</summary>
    public double Coins { get => IsInitialized ? GetCurrency(CurrencyID.Coins) : -1; set => SetCurrency(new(CurrencyID.Coins, value)); }

    /// <summary>The player's diamonds; -1 before the wallet is loaded.</summary>
    public double Diamonds { get => IsInitialized ? GetCurrency(CurrencyID.Diamonds) : -1; set => SetCurrency(new(CurrencyID.Diamonds, value)); }

    public double GetCurrency(CurrencyID id) => IsInitialized ? Find(id).Value : 0;

    public bool HasEnoughCurrency(CurrencyAmount amount) => GetCurrency(amount.ID) >= amount.Value;

    /// <param name="position">The position from which the amount flies to its counter, or <see cref="NoFlyIn"/>.</param>
    /// <param name="save">Whether to save at the end of the frame instead of within a second.</param>
    public void AddCurrency(CurrencyAmount amount, Vector3 position = default, bool save = false) =>
        Change(amount.ID, Math.Clamp(GetCurrency(amount.ID) + amount.Value, 0, double.MaxValue), amount.Value, position, save);

    /// <summary>Adds an amount at once, but hides it from the counters until <see cref="FlyingAmount.Show"/> is called.</summary>
    public FlyingAmount AddUnseen(CurrencyAmount amount)
    {
        var unseen = BeginFlyIn(amount);
        AddCurrency(amount, NoFlyIn, save: true);
        return unseen;
    }

    public void AddCurrencies(IEnumerable<CurrencyAmount>? amounts, bool save = false)
    {
        foreach (var amount in amounts ?? []) AddCurrency(amount);
        if (save) Save(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>Subtracts an amount without checking whether the player has enough. If the player has less, the new amount is 0.</summary>
    public void SpendCurrency(CurrencyAmount amount, Vector3 position = default, bool save = false) =>
        Change(amount.ID, Math.Max(0, GetCurrency(amount.ID) - amount.Value), -amount.Value, position, save);

    public void SetCurrency(CurrencyAmount amount, Vector3 position = default, bool save = false) =>
        Change(amount.ID, amount.Value, amount.Value - GetCurrency(amount.ID), position, save);

    void Change(CurrencyID id, double amount, double change, Vector3 position, bool save)
    {
        if (!IsInitialized) return;
        if (double.IsNaN(amount)) throw new ArgumentException("What is not a number would stay in the wallet for ever.", nameof(amount));
        Find(id).Value = amount;
        Save(save ? DirtyFlag.OnEndOfFrame : DirtyFlag.WithinOneSecond);
        SignalOnCurrencyChange.Dispatch(id, amount, change, position);
        if (change > 0 && position != NoFlyIn) SignalOnGainShown.Dispatch(new(id, change), position);
        RefreshDisplayValue(id);
    }

    public void Save(DirtyFlag dirtyFlag) => _storage.SetDirty(dirtyFlag);

    public double GetDisplayValue(CurrencyID id) => _items.GetValueOrDefault(id)?.DisplayValue ?? 0;

    /// <summary>Hides an amount from the counters until <see cref="FlyingAmount.Deliver"/> is called.</summary>
    public FlyingAmount BeginFlyIn(CurrencyAmount amount)
    {
        var flying = new FlyingAmount(this, amount);
        _flying.Add(flying);
        return flying;
    }

    internal void RefreshDisplayValue(CurrencyID id)
    {
        var item = Find(id);
        double amount = item.Value;
        for (int i = _flying.Count - 1; i >= 0; i--)
        {
            if (_flying[i].Remaining == 0) _flying.RemoveAt(i);
            else if (_flying[i].ID == id) amount -= _flying[i].Remaining;
        }
        amount = Math.Max(0, amount); // negative if the player has already spent money that is still flying to its counter
        double change = amount - item.DisplayValue;
        if (change == 0) return;
        item.DisplayValue = amount;
        SignalOnCurrencyDisplayValueChange.Dispatch(id, amount, change);
    }

    CurrencyItem Find(CurrencyID id) =>
        _items.TryGetValue(id, out var item) ? item : throw new KeyNotFoundException($"Currency with ID {id} not available");
}
