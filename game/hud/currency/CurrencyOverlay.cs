using System.Numerics;

namespace Game;

/// <summary>
/// The row of counters above screens and windows. This one shows exactly what the window or screen in front asks for. Money of the kind
/// that flies in single coins makes for it.
/// </summary>
public class CurrencyOverlay : Component
{
    /// <summary>Coins that are won together leave one after another.</summary>
    const float DelayBetweenFlyIns = 0.5f;

    readonly List<CurrencyFlyInAnimator> _flyIns = [];
    readonly List<CurrencyOverlayItem> _items = [];

    public required Template<CurrencyOverlayItem> CurrencyItemTemplate { get; init; }
    public required Template<CurrencyFlyInAnimator> CurrencyFlyInTemplate { get; init; }
    public required SceneObject ItemParentTransform { get; init; }

    /// <summary>In the order of their making.</summary>
    public IReadOnlyList<CurrencyOverlayItem> CurrencyItems => _items;

    /// <summary>What the window or screen in front shows.</summary>
    public IReadOnlyList<GameModeCurrencyID> WindowCurrencies { get; private set; } = [];

    protected override void OnStarted() => GameMode.DoWhenLoaded(Listen);

    void Listen() => Subscribe(Currency.Instance?.SignalOnGainShown, OnGainShown, Until.Destroyed);

    /// <summary>A window that is about to open will ask for these.</summary>
    public virtual void WillRequireCurrencies(IReadOnlyList<GameModeCurrencyID> roles) { }

    /// <param name="roles">None empties the bar.</param>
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
        foreach (var flyIn in _flyIns.ToArray()) Direct(flyIn);
    }

    static bool IsShownInBar(GameModeCurrencyID role) =>
        GameMode.GetGameModeCurrency(role) is not CurrencyID.Undefined and var currency
        && Currency.Instance?.GetCurrencyDefinition(currency) is { DisplayInBar: true };

    /// <summary>The counter of a currency, also while it is out of sight.</summary>
    public CurrencyOverlayItem? GetCurrencyOverlayItemByCurrencyID(CurrencyID currency) =>
        _items.Find(item => item.CurrencyController.CurrentCurrencyID == currency);

    /// <summary>The counter of that role. If there is none, a free one takes it on.</summary>
    public CurrencyOverlayItem GetCurrencyOverlayItemByCurrencyID(GameModeCurrencyID role)
    {
        var item = _items.Find(item => item.CurrencyController.CurrencyID == role);
        if (item != null) return item;
        item = GetFirstDisabledCurrencyOverlayItem(role);
        item.Role = role;
        return item;
    }

    /// <summary>A free counter, or else a new one.</summary>
    /// <param name="role">What it is for.</param>
    public CurrencyOverlayItem GetFirstDisabledCurrencyOverlayItem(GameModeCurrencyID role) =>
        _items.Find(static item => !item.Object.Active) ?? AddCurrencyOverlayItem(role);

    /// <inheritdoc cref="GetFirstDisabledCurrencyOverlayItem"/>
    public CurrencyOverlayItem AddCurrencyOverlayItem(GameModeCurrencyID role)
    {
        var item = GetTemplate(role).Copy(ItemParentTransform);
        _items.Add(item);
        return item;
    }

    /// <summary>Takes it out of sight, until it is needed for a currency again.</summary>
    public static void ReleaseCurrencyOverlayItem(CurrencyOverlayItem item) => item.Object.Active = false;

    protected virtual Template<CurrencyOverlayItem> GetTemplate(GameModeCurrencyID role) => CurrencyItemTemplate;

    /// <summary>Sends a coin to its counter. Here one without a counter goes at once.</summary>
    protected virtual void Direct(CurrencyFlyInAnimator flyIn)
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
        Direct(coin);
    }
}
