using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>Lets won money fly to its counter as a swarm of coins, one currency after another.</summary>
public sealed class ParticleCurrencyFlyInManager : Singleton<ParticleCurrencyFlyInManager>
{
    const float DelayBetweenFlyIns = 1;

    /// <summary>The amounts that wait for their flight, and the value of <see cref="LastOpening"/> when each amount was won.</summary>
    readonly Queue<(FlyingAmount Load, Vector3 Origin, int Opening)> _queue = [];
    Routine? _playRoutine;

    public required Template<ParticleCurrencyFlyInController> Template { get; init; }
    public required SpawnPool TemplatePool { get; init; }

    protected override void OnStarted()
    {
        TemplatePool.Prepare(Template, copies: 2);
        Subscribe(UnitorGame.WindowMgr?.OnWindowEventSignal, OnWindowEvent);
        GameMode.DoWhenLoaded(Listen);
    }

    void Listen() => Subscribe(Currency.Instance?.SignalOnGainShown, OnGainShown);

    /// <summary>Lets a window that opens cover the currency that is already flying.</summary>
    static void OnWindowEvent(WindowEventType type, WindowDetail? window)
    {
        if (type != WindowEventType.Opening) return;
        foreach (var flyIn in SceneObject.FindAll<ParticleCurrencyFlyInController>()) MoveBelowWindows(flyIn);
    }

    static void MoveBelowWindows(ParticleCurrencyFlyInController flyIn) =>
        flyIn.Object.SetParent(UnitorGame.WindowMgr!.BottomUI, keepPlacement: true);

    void OnGainShown(CurrencyAmount gain, Vector3 origin)
    {
        if (Currency.Instance!.GetCurrencyDefinition(gain.ID) is { FlyInType: CurrencyFlyInType.Particles }) EnqueueFlyIn(gain, origin);
    }

    /// <summary>
    /// Queues an animation in which won currency flies to its counter. The counter does not include the amount until the coins arrive.
    /// </summary>
    public void EnqueueFlyIn(CurrencyAmount amount, Vector3 origin)
    {
        _queue.Enqueue((Currency.Instance!.BeginFlyIn(amount), origin, LastOpening));
        _playRoutine ??= StartRoutine(PlayRoutine());
    }

    IEnumerator PlayRoutine()
    {
        yield return null; // wait one frame, because a window that has just closed still hides the counters below it
        while (_queue.TryPeek(out var head))
        {
            var currency = head.Load.ID;
            while (IsHeldBack || head.Origin == default && IsOtherMoneyAnnounced(currency)) yield return null;
            yield return null; // wait one frame, because a pop-up that has just opened has no layout yet
            var display = FindDisplay(currency);
            var counter = FindCounter(currency);
            // if no screen or window asks for the counter in the currency bar, the coins fly to the amount on the main screen
            if (display != null && counter is DynamicCurrencyOverlayItem { IsRequested: false }) counter = null;
            var slidingCounter = counter as DynamicCurrencyOverlayItem;
            if (slidingCounter != null) slidingCounter.OnChunksAnimationStart();
            var target = counter != null ? counter.Icon : display ?? FindElsewhere(currency);
            for (; _queue.TryPeek(out var next) && next.Load.ID == currency; _queue.Dequeue())
                Spawn(next.Load, next.Origin, target, isOlderThanWindow: next.Opening < LastOpening);
            if (slidingCounter != null) slidingCounter.OnChunksAnimationComplete();
            yield return Wait.Seconds(DelayBetweenFlyIns);
        }
        _playRoutine = null;
    }

    /// <summary>
    /// Whether won currency must not fly to its counter yet, because an advert covers the game or the window in front forbids it.
    /// </summary>
    static bool IsHeldBack => Interruptions.IsUnderAdvert
        || UnitorGame.WindowMgr?.WindowDetailInFocus?.WindowController is WindowControllerExtended { SuspendCurrencyFlyIns: true };

    /// <summary>
    /// Whether a pop-up announces another currency. An amount without an origin then waits, because the pop-up for it may come next.
    /// </summary>
    static bool IsOtherMoneyAnnounced(CurrencyID currency) => SceneObject.FindFirst<IMoneyPopUp>() is { } popUp && popUp.CurrencyID != currency;

    /// <summary>
    /// Lets won currency fly to its counter. Without an origin, it flies from the pop-up that announces it, or from the middle of the
    /// screen. If no counter shows this currency, the amount is delivered at once.
    /// </summary>
    /// <param name="isOlderThanWindow">Whether a window is open that was opened after the currency was won. This window covers the flight,
    /// which would otherwise look like a gain in this window.</param>
    void Spawn(FlyingAmount load, Vector3 origin, SceneObject? target, bool isOlderThanWindow)
    {
        if (target == null)
        {
            load.Deliver();
            return;
        }
        var popUp = origin == default ? SceneObject.FindFirst<IMoneyPopUp>() : null;
        var flyIn = TemplatePool.Spawn(Template, popUp?.Object.Parent ?? UnitorGame.WindowMgr!.TopUI);
        flyIn.Object.Position = popUp?.Picture.Position ?? origin;
        // An open window also covers money that flies from the middle of the screen to the amount on the main screen. For example, the summary
        // of an event can open before the offline earnings are shown.
        bool isBehindWindow = isOlderThanWindow || origin == default && Interruptions.HasWindows && target == FindDisplay(load.ID);
        if (popUp == null && isBehindWindow) MoveBelowWindows(flyIn);
        var sprite = Currency.Instance!.GetCurrencyDefinition(load.ID)?.CurrencySkin?.NormalSprite;
        flyIn.Initialize(load, sprite, target, () => TemplatePool.Despawn(flyIn.Object));
    }

    static CurrencyOverlayItem? FindCounter(CurrencyID currency) =>
        UnitorGame.WindowExt?.CurrencyOverlay.OrNull()?.GetCurrencyOverlayItemByCurrencyID(currency) is { IsActiveAndEnabled: true } counter
            ? counter : null;

    /// <summary>Returns the icon of a visible counter outside the currency bar, or null if this currency has none.</summary>
    static SceneObject? FindElsewhere(CurrencyID currency) =>
        SceneObject.FindAll<CurrencyOverlayItem>().Find(item => item.CurrencyController.CurrentCurrencyID == currency)?.Icon;

    /// <summary>Returns the number of the latest opening among the open windows, or 0 if no window is open.</summary>
    static int LastOpening => UnitorGame.WindowMgr?.OpenedWindows is [.., var last] ? last.Opening : 0;

    static SceneObject? FindDisplay(CurrencyID currency)
    {
        var display = MainCurrencyDisplay.ActiveInstance.OrNull()?.CurrencyDisplay;
        return display?.CurrentCurrencyID == currency ? display.CurrencyImage!.Object : null;
    }
}
