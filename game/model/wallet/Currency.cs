using System.Numerics;

namespace Game;

/// <summary>
/// The wallet: the one owner of all amounts. Beside the real amount each currency has a displayed one, which the counters follow: it
/// leaves out what is still flying there.
/// A reward is in the wallet, or in the saved queue of boxes, in the frame of its price: that is saved as one. Only what is seen of it may
/// wait, see <see cref="AddUnseen"/>.
/// </summary>
public sealed class Currency : Component
{
    /// <summary>As a position: the gain does not fly, the counter has it at once.</summary>
    public static readonly Vector3 NoFlyIn = new(float.NegativeInfinity, 0, 0);

    static readonly PerRun<Currency?> ThisRun = new();

    readonly Dictionary<CurrencyID, CurrencyItem> _items = [];
    readonly List<FlyingAmount> _flying = [];
    JsonDataStorageDirty<CurrencySO> _storage = null!;

    [AliveOrNullAttribute] public static Currency? Instance => ThisRun.Value.OrNull();

    public required CurrencyDefinitions Definitions { get; init; }
    public ShopBundleDefinitions? ShopBundleDefinitions { get; init; }
    public IReadOnlyList<CurrencyMultiReward> CurrencyMultiRewards { get; init; } = [];

    /// <summary>Its file and the remote values are there. Before that nothing can be earned or spent.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>What offer walls have paid so far. Whoever changes it saves.</summary>
    public Dictionary<CurrencyID, double> OfferWallHistory => _storage.SaveObject.OfferWallHistory;

    /// <summary>Another server knows the player by another number, and counts from 0.</summary>
    public void BeginOfferWallHistory(string? player)
    {
        var save = _storage.SaveObject;
        if (save.OfferWallPlayer == player) return;
        if (save.OfferWallPlayer != null) save.OfferWallHistory.Clear();
        save.OfferWallPlayer = player;
        Save(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>Currency, new amount, change, and where in the world that happened.</summary>
    public Signal<CurrencyID, double, double, Vector3> SignalOnCurrencyChange { get; } = new();

    /// <summary>A gain is to be seen, and where it comes from. Whoever lets it fly calls <see cref="BeginFlyIn"/>.</summary>
    public Signal<CurrencyAmount, Vector3> SignalOnGainShown { get; } = new();

    /// <summary>Currency, new displayed amount, change.</summary>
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

    /// <summary>What a new player starts with, unless a remote value says otherwise.</summary>
    public static long GetDefaultValue(CurrencyDefinition definition) => definition.RemoteConfigID == ""
        ? definition.DefaultValue
        : new RemoteConfigField<long>(definition.RemoteConfigID, definition.DefaultValue, from: 0);

    /// <summary>Counters that run up ask for it in every frame.</summary>
    public CurrencyDefinition? GetCurrencyDefinition(CurrencyID id)
    {
        for (int i = 0; i < Definitions.List.Count; i++)
            if (Definitions.List[i].ID == id) return Definitions.List[i];
        return null;
    }

    /// <summary>None for a product that is no bundle.</summary>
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

    /// <summary>-1 before the wallet is open.</summary>
    public double Coins { get => IsInitialized ? GetCurrency(CurrencyID.Coins) : -1; set => SetCurrency(new(CurrencyID.Coins, value)); }

    /// <inheritdoc cref="Coins"/>
    public double Diamonds { get => IsInitialized ? GetCurrency(CurrencyID.Diamonds) : -1; set => SetCurrency(new(CurrencyID.Diamonds, value)); }

    public double GetCurrency(CurrencyID id) => IsInitialized ? Find(id).Value : 0;

    public bool HasEnoughCurrency(CurrencyAmount amount) => GetCurrency(amount.ID) >= amount.Value;

    /// <param name="position">Where the gain comes from: it flies to the counter from there.</param>
    /// <param name="save">Writes at the end of the frame; else within a second.</param>
    public void AddCurrency(CurrencyAmount amount, Vector3 position = default, bool save = false) =>
        Change(amount.ID, Math.Clamp(GetCurrency(amount.ID) + amount.Value, 0, double.MaxValue), amount.Value, position, save);

    /// <summary>Pays now what the player sees later: the counters leave it out until it is shown.</summary>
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

    /// <summary>Asks nobody whether there is enough: what is missing is given away.</summary>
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

    /// <summary>Keeps an amount from the counters until it is delivered there.</summary>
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
        amount = Math.Max(0, amount); // some of it may be spent already
        double change = amount - item.DisplayValue;
        if (change == 0) return;
        item.DisplayValue = amount;
        SignalOnCurrencyDisplayValueChange.Dispatch(id, amount, change);
    }

    CurrencyItem Find(CurrencyID id) =>
        _items.TryGetValue(id, out var item) ? item : throw new KeyNotFoundException($"Currency with ID {id} not available");
}
