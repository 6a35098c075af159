using System.Numerics;

namespace Game;

/// <summary>
/// The currency bar: a row of counters above screens and windows. This base class shows only the currencies that the screen or window in
/// front asks for. Gains of some currencies fly to the bar as single coins.
/// </summary>
public class CurrencyOverlay : Component
{
    /// <summary>If several coins are won together, each starts to fly this many seconds after the previous one.</summary>
    const float DelayBetweenFlyIns = 0.5f;

    readonly List<CurrencyFlyInAnimator> _flyIns = [];
    readonly List<CurrencyOverlayItem> _items = [];

    public required Template<CurrencyOverlayItem> CurrencyItemTemplate { get; init; }
    public required Template<CurrencyFlyInAnimator> CurrencyFlyInTemplate { get; init; }
    public required SceneObject ItemParentTransform { get; init; }

    /// <summary>All counters, including hidden ones, in the order in which they were created.</summary>
    public IReadOnlyList<CurrencyOverlayItem> CurrencyItems => _items;

    /// <summary>The currencies that the currency bar shows for the screen or window in front.</summary>
    public IReadOnlyList<GameModeCurrencyID> WindowCurrencies { get; private set; } = [];

    protected override void OnStarted() => GameMode.DoWhenLoaded(Listen);

    void Listen() => Subscribe(Currency.Instance?.SignalOnGainShown, OnGainShown);

    /// <summary>Prepares the currency bar for the currencies of a window that is about to open.</summary>
    public virtual void WillRequireCurrencies(IReadOnlyList<GameModeCurrencyID> roles) { }

    /// <param name="roles">The currencies that the currency bar has to show; an empty list for none.</param>
    public void SetWindowCurrencies(IReadOnlyList<GameModeCurrencyID> roles)
    {
        WindowCurrencies = [.. roles.Distinct().Where(IsShownInBar)];
        ShowWindowCurrencies();
    }

    protected virtual void ShowWindowCurrencies()
    {
        foreach (var (i, role) in WindowCurrencies.Index())
        {
            var item = i < _items.Count ? _items[i] : AddCurrencyOverlayItem(role);
            item.Object.Active = true;
            item.Role = role;
        }
        foreach (var item in _items.Skip(WindowCurrencies.Count)) ReleaseCurrencyOverlayItem(item);
        foreach (var flyIn in _flyIns.ToArray()) SetTarget(flyIn);
    }

    static bool IsShownInBar(GameModeCurrencyID role) =>
        GameMode.GetGameModeCurrency(role) is not CurrencyID.Undefined and var currency
        && Currency.Instance?.GetCurrencyDefinition(currency) is { DisplayInBar: true };

    /// <summary>Returns the counter of a currency, even if it is hidden; null if there is none.</summary>
    public CurrencyOverlayItem? GetCurrencyOverlayItemByCurrencyID(CurrencyID currency) =>
        _items.Find(item => item.CurrencyController.CurrentCurrencyID == currency);

    /// <summary>
    /// Returns the counter for a role, such as <see cref="GameModeCurrencyID.Primary"/>. If there is none, reuses a hidden counter or
    /// creates a new one.
    /// </summary>
    public CurrencyOverlayItem GetCurrencyOverlayItemByCurrencyID(GameModeCurrencyID role)
    {
        var item = _items.Find(item => item.CurrencyController.CurrencyID == role);
        if (item != null) return item;
        item = GetFirstDisabledCurrencyOverlayItem(role);
        item.Role = role;
        return item;
    }

    /// <summary>Returns a hidden counter for reuse, or a new one if none is hidden.</summary>
    /// <param name="role">The role of the currency, such as Primary. It selects the template if a counter has to be created.</param>
    public CurrencyOverlayItem GetFirstDisabledCurrencyOverlayItem(GameModeCurrencyID role) =>
        _items.Find(static item => !item.Object.Active) ?? AddCurrencyOverlayItem(role);

    /// <summary>
    /// Creates a counter. The parameter only selects its template, so the caller then has to set <see cref="CurrencyOverlayItem.Role"/>,
    /// too.
    /// </summary>
    /// <param name="role">The role of the currency, such as Primary. It only selects the template of the counter.</param>
    public CurrencyOverlayItem AddCurrencyOverlayItem(GameModeCurrencyID role)
    {
        var item = GetTemplate(role).Copy(ItemParentTransform);
        _items.Add(item);
        return item;
    }

    /// <summary>Hides a counter, which can then be reused for another currency.</summary>
    public static void ReleaseCurrencyOverlayItem(CurrencyOverlayItem item) => item.Object.Active = false;

    protected virtual Template<CurrencyOverlayItem> GetTemplate(GameModeCurrencyID role) => CurrencyItemTemplate;

    /// <summary>
    /// Sets the counter to which a coin flies. In this base class, the coin is destroyed if the counter is hidden. Its amount is then
    /// delivered at once.
    /// </summary>
    protected virtual void SetTarget(CurrencyFlyInAnimator flyIn)
    {
        flyIn.TargetCurrencyOverlayItem = GetCurrencyOverlayItemByCurrencyID(flyIn.CarriedAmount.ID);
        if (flyIn.TargetCurrencyOverlayItem.OrNull() is not { Object.Active: true }) flyIn.Object.Destroy();
    }

    void OnGainShown(CurrencyAmount gain, Vector3 position)
    {
        var wallet = Currency.Instance!;
        if (wallet.GetCurrencyDefinition(gain.ID) is not { FlyInType: CurrencyFlyInType.Single, DisplayInBar: true }) return;
        _flyIns.RemoveAll(static flyIn => flyIn == null);
        var coin = CurrencyFlyInTemplate.Copy(Object, before: coin =>
        {
            coin.CarriedAmount = wallet.BeginFlyIn(gain);
            coin.Delay = DelayBetweenFlyIns * _flyIns.Count(static other => other.CarriedAmount.Remaining > 0);
        });
        coin.Object.Position = position;
        _flyIns.Add(coin);
        SetTarget(coin);
    }
}
