using System.Globalization;
using System.Numerics;
using Framework.Persistence.Remote;
using Framework.Persistence.Saving;

namespace Game.Model.Wallet;

/// <summary>
/// The wallet: the one owner of all amounts. Beside the real amount each currency has a displayed one, which the counters follow, so that
/// a number rises when the coins arrive there.
/// </summary>
public sealed class Currency : Component
{
    /// <summary>As a position: the gain does not fly, the counter has it at once.</summary>
    public static readonly Vector3 WithoutFlight = new(float.NegativeInfinity, 0, 0);

    static readonly PerRun<Currency?> Here = new();

    readonly Dictionary<CurrencyID, CurrencyItem> _items = [];
    readonly Dictionary<CurrencyID, double> _displayValues = [];
    JsonDataStorageDirty<CurrencySO> _storage = null!;

    public static Currency? Instance => Here.Value.OrNone();

    public required CurrencyDefinitions Definitions { get; init; }

    /// <summary>Its file and the remote values are there. Before that nothing can be earned or spent.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>Currency, new amount, change, and where in the world that happened.</summary>
    public Signal<CurrencyID, double, double, Vector3> SignalOnCurrencyChange { get; } = new();

    /// <summary>Currency, new displayed amount, change.</summary>
    public Signal<CurrencyID, double, double> SignalOnCurrencyDisplayValueChange { get; } = new();

    protected override void OnCreated()
    {
        Here.Value = this;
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
            if (id != CurrencyID.Undefined && _items.TryAdd(id, item)) _displayValues[id] = item.Value;
        }
        foreach (var definition in Definitions.List)
        {
            if (_items.ContainsKey(definition.ID)) continue;
            var item = new CurrencyItem { ID = CurrencyUtils.IDToSaveID(definition.ID), Value = GetDefaultValue(definition) };
            _storage.SaveObject.Items.Add(item);
            _items[definition.ID] = item;
            _displayValues[definition.ID] = item.Value;
        }
        IsInitialized = true;
    }

    static double GetDefaultValue(CurrencyDefinition definition)
    {
        if (definition.RemoteConfigID == "") return definition.DefaultValue;
        string? text = RemoteConfigFetcher.GetValueImmediately(definition.RemoteConfigID).StringValue;
        return long.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out long amount) ? amount : definition.DefaultValue;
    }

    public CurrencyDefinition? GetCurrencyDefinition(CurrencyID id) => Definitions.List.FirstOrDefault(definition => definition.ID == id);

    public double GetCurrency(CurrencyID id) => IsInitialized ? Find(id).Value : 0;

    public bool HasEnoughCurrency(CurrencyAmount amount) => GetCurrency(amount.ID) >= amount.Value;

    /// <param name="position">Where the gain comes from: it flies to the counter from there.</param>
    /// <param name="save">Writes at the end of the frame; else within a second.</param>
    public void AddCurrency(CurrencyAmount amount, Vector3 position = default, bool save = false) =>
        Change(amount.ID, Math.Max(0, Sum(GetCurrency(amount.ID), amount.Value)), amount.Value, position, save);

    /// <summary>Asks nobody whether there is enough: what is missing is given away.</summary>
    public void SpendCurrency(CurrencyAmount amount, Vector3 position = default, bool save = false) =>
        Change(amount.ID, Math.Max(0, GetCurrency(amount.ID) - amount.Value), -amount.Value, position, save);

    public void SetCurrency(CurrencyAmount amount, Vector3 position = default, bool save = false) =>
        Change(amount.ID, amount.Value, amount.Value - GetCurrency(amount.ID), position, save);

    void Change(CurrencyID id, double amount, double change, Vector3 position, bool save)
    {
        if (!IsInitialized) return;
        Find(id).Value = amount;
        Save(save ? DirtyFlag.OnEndOfFrame : DirtyFlag.WithinOneSecond);
        SignalOnCurrencyChange.Dispatch(id, amount, change, position);
    }

    public void Save(DirtyFlag dirtyFlag) => _storage.SetDirty(dirtyFlag);

    public double GetDisplayValue(CurrencyID id) => _displayValues.GetValueOrDefault(id);

    public void AddCurrencyDisplayValue(CurrencyID id, double amount) => SetCurrencyDisplayValue(id, Sum(GetDisplayValue(id), amount));

    /// <summary>Lets the counters show the real amount.</summary>
    public void RefreshDisplayValue(CurrencyID id) => SetCurrencyDisplayValue(id, GetCurrency(id));

    void SetCurrencyDisplayValue(CurrencyID id, double amount)
    {
        if (!IsInitialized) return;
        double change = amount - GetDisplayValue(id);
        if (change == 0) return;
        _displayValues[id] = amount;
        SignalOnCurrencyDisplayValueChange.Dispatch(id, amount, change);
    }

    CurrencyItem Find(CurrencyID id) =>
        _items.TryGetValue(id, out var item) ? item : throw new KeyNotFoundException($"Currency with ID {id} not available");

    /// <summary>Never infinite.</summary>
    static double Sum(double a, double b) => Math.Min(double.MaxValue, a + b);
}
