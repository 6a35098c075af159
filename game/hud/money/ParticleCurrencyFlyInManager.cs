/*
 * Queues the gains of currencies whose fly-in type is particles, and plays them in batches of one
 * currency. A gain signal sends the amount off from the wallet, enqueues it with its origin, and
 * starts the coroutine if none is running. The coroutine picks one target icon per batch, then
 * spawns a pooled visual for each load or delivers it directly, and pauses before the next batch.
 */
using System.Collections;
using System.Numerics;

namespace Game;

/// <summary>Lets what the player wins fly to its counter, one currency after another.</summary>
public sealed class ParticleCurrencyFlyInManager : Singleton<ParticleCurrencyFlyInManager>
{
    const float DelayBetweenFlyIns = 1;

    readonly Queue<(FlyingAmount Load, Vector3 Origin)> _queue = [];
    Routine? _playRoutine;

    public required Template<ParticleCurrencyFlyInController> Template { get; init; }
    public required SpawnPool TemplatePool { get; init; }

    protected override void OnStarted()
    {
        TemplatePool.Prepare(Template, copies: 2);
        GameMode.DoWhenLoaded(Listen);
    }

    void Listen() => Hear(Currency.Instance?.SignalOnGainShown, OnGainShown, Until.Destroyed);

    void OnGainShown(CurrencyAmount gain, Vector3 origin)
    {
        var wallet = Currency.Instance!;
        if (wallet.GetCurrencyDefinition(gain.ID) is not { FlyInType: CurrencyFlyInType.Particles }) return;
        _queue.Enqueue((wallet.SendOff(gain), origin));
        _playRoutine ??= StartRoutine(PlayRoutine());
    }

    IEnumerator PlayRoutine()
    {
        while (_queue.TryPeek(out var head))
        {
            while (IsHeldBack) yield return null;
            var currency = head.Load.ID;
            var display = FindDisplay(currency);
            var counter = FindCounter(currency);
            // If the main display already shows this currency, a dynamic counter that is not
            // requested is dropped, so the display becomes the target; any other counter takes
            // precedence over the display.
            if (display != null && counter is DynamicCurrencyOverlayItem { IsRequested: false }) counter = null; // one is enough
            var visitor = counter as DynamicCurrencyOverlayItem;
            if (visitor != null) visitor.OnChunksAnimationStart();
            var target = counter != null ? counter.Icon : display;
            // Takes only neighbouring entries of the same currency, so a queue of A, A, B, A plays
            // as three batches. Nothing yields inside the loop, so a batch spawns within one
            // frame.
            for (; _queue.TryPeek(out var next) && next.Load.ID == currency; _queue.Dequeue()) Spawn(next.Load, next.Origin, target);
            if (visitor != null) visitor.OnChunksAnimationComplete();
            yield return Wait.Seconds(DelayBetweenFlyIns);
        }
        // Reached only with an empty queue; the null lets the next gain start a new coroutine.
        _playRoutine = null;
    }

    /// <summary>The window in front shows a reward of its own.</summary>
    static bool IsHeldBack =>
        UnitorGame.WindowMgr?.WindowDetailInFocus?.WindowController is WindowControllerExtended { SuspendCurrencyFlyIns: true };

    /// <summary>What is shown nowhere does not fly.</summary>
    void Spawn(FlyingAmount load, Vector3 origin, SceneObject? target)
    {
        if (target == null)
        {
            load.Deliver();
            return;
        }
        var flyIn = TemplatePool.Spawn(Template, UnitorGame.WindowMgr!.TopUI);
        flyIn.Object.Position = origin;
        var sprite = Currency.Instance!.GetCurrencyDefinition(load.ID)?.CurrencySkin?.NormalSprite;
        flyIn.Initialize(load, sprite, target, () => TemplatePool.Despawn(flyIn.Object));
    }

    static CurrencyOverlayItem? FindCounter(CurrencyID currency) =>
        SceneObject.All<CurrencyOverlayItem>().FirstOrDefault(item => item.CurrencyController.CurrentCurrencyID == currency);

    static SceneObject? FindDisplay(CurrencyID currency)
    {
        var display = MainCurrencyDisplay.ActiveInstance.OrNone()?.CurrencyDisplay;
        // Without an active display the comparison is null against a value, hence false, and the
        // result is null.
        return display?.CurrentCurrencyID == currency ? display.CurrencyImage!.Object : null;
    }
}
