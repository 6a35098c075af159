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

    public required Template<CurrencyOverlayItem> CurrencyItemTemplate { get; init; }
    public required Template<CurrencyFlyInAnimator> CurrencyFlyInTemplate { get; init; }
    public required SceneObject ItemParentTransform { get; init; }

    /// <summary>In the order of their making.</summary>
    protected List<CurrencyOverlayItem> CurrencyItems { get; } = [];

    protected override void OnStarted() => GameMode.DoWhenLoaded(Listen);

    void Listen() => Hear(Currency.Instance?.SignalOnGainShown, OnGainShown, Until.Destroyed);

    /// <summary>A window that is about to open will ask for these.</summary>
    public virtual void WillRequireCurrencies(IReadOnlyList<GameModeCurrencyID> roles) { }

    /// <param name="roles">None empties the bar.</param>
    public virtual void SetWindowCurrencies(IReadOnlyList<GameModeCurrencyID> roles)
    {
        int count = 0;
        foreach (var role in roles.Distinct().Where(IsShownInBar))
        {
            var item = count < CurrencyItems.Count ? CurrencyItems[count] : AddCurrencyOverlayItem();
            item.Object.Active = true;
            item.Role = role;
            count++;
        }
        for (; count < CurrencyItems.Count; count++) CurrencyItems[count].Object.Active = false;
        foreach (var flyIn in _flyIns.ToArray()) Direct(flyIn);
    }

    protected static bool IsShownInBar(GameModeCurrencyID role) =>
        GameMode.GetGameModeCurrency(role) is not CurrencyID.Undefined and var currency
        && Currency.Instance?.GetCurrencyDefinition(currency) is { DisplayInBar: true };

    /// <param name="template">None for the usual one.</param>
    protected CurrencyOverlayItem AddCurrencyOverlayItem(Template<CurrencyOverlayItem>? template = null)
    {
        var item = (template ?? CurrencyItemTemplate).Copy(ItemParentTransform);
        CurrencyItems.Add(item);
        return item;
    }

    /// <summary>Sends a coin to its counter. Here one without a counter goes at once.</summary>
    protected virtual void Direct(CurrencyFlyInAnimator flyIn)
    {
        flyIn.TargetCurrencyOverlayItem = GetShownItem(flyIn.Load.ID);
        if (flyIn.TargetCurrencyOverlayItem == null) flyIn.Object.Destroy();
    }

    protected CurrencyOverlayItem? GetShownItem(CurrencyID currency) =>
        CurrencyItems.Find(item => item.Object.Active && item.CurrencyController.CurrentCurrencyID == currency);

    void OnGainShown(CurrencyAmount gain, Vector3 position)
    {
        var wallet = Currency.Instance!;
        if (wallet.GetCurrencyDefinition(gain.ID) is not { FlyInType: CurrencyFlyInType.Single, DisplayInBar: true }) return;
        _flyIns.RemoveAll(static flyIn => flyIn == null);
        var coin = CurrencyFlyInTemplate.Copy(Object, before: coin =>
        {
            coin.Load = wallet.SendOff(gain);
            coin.Delay = DelayBetweenFlyIns * _flyIns.Count(static other => other.Load.Remaining > 0);
        });
        coin.Object.Position = position;
        _flyIns.Add(coin);
        Direct(coin);
    }
}
