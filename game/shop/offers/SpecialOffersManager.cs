using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// Makes one offer at a time, for a while, and then none for longer. Which one depends on what the player has bought so far. While he
/// buys it, its time stands still.
/// </summary>
public sealed class SpecialOffersManager : Singleton<SpecialOffersManager>
{
    static readonly RemoteConfigField<SpecialOffersConfig> Config = new("special_offers_v2", new());

    static readonly PerRun<(Signal Changed, Signal<bool> Over)> Signals = new(() => (new(), new()));

    SpecialOfferSource _source;
    double _pausedTimerRemainingSeconds;
    int _suppressions;

    /// <summary>Its parameter is the id of the offer.</summary>
    public required TimerController SpecialOfferTimer { get; init; }

    /// <summary>Runs until the next offer may come.</summary>
    public required TimerController SpecialOfferCooldownTimer { get; init; }

    /// <summary>In the order in which they come within reach.</summary>
    public static IReadOnlyList<SpecialOfferRewardPack> SpecialOffers => Config.Value.SpecialOffers;

    /// <summary>None while there is none. One that is being bought counts.</summary>
    public SpecialOfferRewardPack? ActiveOffer { get; private set; }

    /// <summary>-1 while there is none.</summary>
    public int ActiveOfferIndex => ActiveOffer == null ? -1 : GetOfferIndex(ActiveOffer);

    /// <summary>Also while the offer is being bought.</summary>
    public bool IsOfferTimerRunning => SpecialOfferTimer.State == TimerState.Running;

    public static Signal OnActiveOfferChanged => Signals.Value.Changed;

    /// <summary>An offer is over; true when it was bought.</summary>
    public static Signal<bool> OnOfferOver => Signals.Value.Over;

    /// <summary>The player is asked whether he pays, or his purchase is on its way.</summary>
    public bool IsPaused => _pausedTimerRemainingSeconds > 0;

    static AppDataSO Records => SaveData.AppData;
    static DateTime Now => Run.Clock.LocalNow;

    /// <summary>Until the next offer may come. One that was shown at a moment still to come does not count: the clock ran ahead.</summary>
    static double SecondsToNextOffer => Records.LastShownSpecialOfferTime is { } last && last <= Now
        ? Config.Value.SharedParameters.MinDelayHours * 3600 - (Now - last).TotalSeconds
        : 0;

    public static bool TryGetOfferByID(string? id, [NotNullWhen(true)] out SpecialOfferRewardPack? offer) =>
        (offer = SpecialOffers.FirstOrDefault(offer => offer.ID == id)) != null;

    /// <returns>-1 for one that is not in the list.</returns>
    public static int GetOfferIndex(SpecialOfferRewardPack offer) => SpecialOffers.IndexOf(other => other == offer);

    protected override void OnStarted()
    {
        SpecialOfferTimer.SignalOnTimerStateChange.AddListener(_ => Refresh());
        AGame.WhenService<IPurchasingManager>().Then(store =>
        {
            store.OnStateChange.AddListener(OnStoreStateChange);
            store.OnInitiatingPurchase.AddListener(OnInitiatingPurchase);
            store.OnPurchaseResult.AddListener(OnPurchaseResult);
        });
        SaveData.DoWhenLoaded(() => RemoteConfigFetcher.DoWhenFetchFinished(Refresh));
    }

    void OnStoreStateChange()
    {
        if (SpecialOffers.Count > 0 && AGame.Service<IPurchasingManager>()?.GetProduct(SpecialOffers[0].ID) is { } product)
            LocalPrices.FindFormat(product.IsoCurrencyCode);
        Refresh();
    }

    /// <summary>An offer that is not in the list any more, or that the store does not sell, is over.</summary>
    void Refresh()
    {
        if (IsPaused || !SaveData.IsLoaded || !RemoteConfigFetcher.HasEnded) return; // without the list nobody can judge
        SpecialOfferRewardPack? offer = null;
        if (IsOfferTimerRunning && TryGetOfferByID(SpecialOfferTimer.TimerParam, out offer) && !IsSold(offer)) offer = null;
        if (IsOfferTimerRunning && offer == null) SpecialOfferTimer.RemoveExpiredTimer(); // comes back here
        else if (offer != ActiveOffer) Activate(offer, wasBought: false);
        else if (offer == null) StartCooldown();
    }

    /// <summary>While the store is closed, the list alone decides.</summary>
    static bool IsSold(SpecialOfferRewardPack offer) => SpecialOffers.Contains(offer)
        && (AGame.Service<IPurchasingManager>() is not { Initialized: true } store || store.GetProduct(offer.ID) != null);

    void Activate(SpecialOfferRewardPack? offer, bool wasBought)
    {
        ActiveOffer = offer;
        if (offer == null) StartCooldown();
        else SpecialOfferCooldownTimer.RemoveExpiredTimer();
        OnActiveOfferChanged.Dispatch();
        if (offer == null) OnOfferOver.Dispatch(wasBought);
    }

    void StartCooldown()
    {
        if (SecondsToNextOffer > 0 && SpecialOfferCooldownTimer.State != TimerState.Running) SpecialOfferCooldownTimer.StartTimer(SecondsToNextOffer);
    }

    public bool TryStartOffer() => ActiveOffer == null && SaveData.IsLoaded && GameMode.CurrentIfReady is { IsMainGameMode: true } && SecondsToNextOffer <= 0
        && ChooseNewActiveOffer() is { } offer && StartOffer(offer);

    /// <summary>Makes it the offer that stands, whatever the player has bought or seen. One that stands already goes on.</summary>
    /// <returns>False for one that is not sold.</returns>
    public bool StartOffer(SpecialOfferRewardPack offer)
    {
        if (offer == ActiveOffer) return true;
        if (!IsSold(offer)) return false;
        ClearPauseData();
        Records.RegisterSpecialOfferStarted(offer.ID);
        SpecialOfferTimer.StartTimer(offer.HourDuration * 3600, offer.ID);
        Refresh(); // a timer that ran already tells nothing new
        return ActiveOffer == offer;
    }

    static SpecialOfferRewardPack? ChooseNewActiveOffer()
    {
        float[] weights = GetOfferWeights();
        return weights.Any(weight => weight > 0) ? SpecialOffers[RandomHelper.RandomWeighted(weights)] : null;
    }

    /// <summary>Within reach is one offer more than was shown and than was bought. Of those that sell, the best one counts.</summary>
    public static float[] GetOfferWeights()
    {
        var offers = SpecialOffers;
        float[] weights = new float[offers.Count];
        int lastShown = LastWhere(offer => Records.TryGetSpecialOfferLastShownTime(offer.ID, out _)),
            lastBought = LastWhere(offer => Records.TryGetSpecialOfferLastBoughtTime(offer.ID, out _));
        float[] rates = GetOfferSuccessRates();
        float best = -1;
        for (int i = Math.Min(offers.Count - 1, Math.Min(lastShown, lastBought) + 1); i >= 0; i--)
        {
            float rate = rates[i];
            if (!offers[i].IsConditionsMet() || rate <= best) continue;
            weights[i] = rate <= 0 ? 1f / (GetTimesOfferExpired(offers[i].ID) + 2) : (i + 1) * rate;
            if (rate > 0) best = rate;
        }
        return weights;

        int LastWhere(Predicate<SpecialOfferRewardPack> condition)
        {
            for (int i = offers.Count - 1; i >= 0; i--)
                if (condition(offers[i])) return i;
            return -1;
        }
    }

    /// <summary>How many of those that the player has seen to their end he has bought, from 0 to 1.</summary>
    public static float[] GetOfferSuccessRates() => [.. SpecialOffers.Select(GetOfferSuccessRate)];

    static float GetOfferSuccessRate(SpecialOfferRewardPack offer)
    {
        int bought = offer.GetNumTimesBought(), expired = GetTimesOfferExpired(offer.ID);
        return expired < 1 ? 1 : bought / (float)(bought + expired);
    }

    public static int GetTimesOfferExpired(string id) =>
        Records.GetNumTimesSpecialOfferStarted(id) - Records.GetNumTimesSpecialOfferBought(id) - (Instance?.ActiveOffer?.ID == id ? 1 : 0);

    /// <summary>For developers. Begins an offer if there is none, even if the last one was shown just now.</summary>
    public void DebugExpireCurrentOffer(float delay)
    {
        Records.LastShownSpecialOfferTime = Now.AddHours(-Config.Value.SharedParameters.MinDelayHours);
        if (ActiveOffer != null || TryStartOffer()) SpecialOfferTimer.StartTimer(delay, ActiveOffer!.ID);
    }

    /// <summary>For a player who lacks diamonds.</summary>
    /// <returns>False when there is nothing to show him, or he has seen it lately.</returns>
    public bool TryShowActiveOfferOrStartNew()
    {
        if (GameMode.CurrentIfReady is not { IsMainGameMode: true } || ActiveOffer == null && !TryStartOffer() || ActiveOffer is not { } offer
            || WasShownLately(offer) || UnitorGame.WindowMgr!.GetOpenedWindow(WindowID.IAPShop) != null || IsSuppressedPopUps) return false;
        ShowActiveOffer();
        return true;
    }

    /// <summary>By itself, unless that is suppressed.</summary>
    public void ShowActiveOffer()
    {
        if (!IsSuppressedPopUps) OpenSpecialOfferWindow(SpecialOfferSource.PopUp);
    }

    static bool WasShownLately(SpecialOfferRewardPack offer) => Records.TryGetSpecialOfferLastShownTime(offer.ID, out var shown)
        && shown <= Now && (Now - shown).TotalHours < Config.Value.SharedParameters.MinShowDelayHours;

    /// <param name="source">Where the player met it.</param>
    /// <param name="pack">Begins with the window; none for the offer that stands.</param>
    /// <param name="onClosed">Gets none when the window was closed from outside.</param>
    public void OpenSpecialOfferWindow(SpecialOfferSource source, SpecialOfferRewardPack? pack = null, Action<SpecialOfferWindowResult?>? onClosed = null)
    {
        if ((pack ?? ActiveOffer) is not { } offer || !IsSold(offer)) return;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.SpecialOffer, new SpecialOfferContext(source, offer),
            closed => onClosed?.Invoke(closed.TryCastResult(out SpecialOfferWindowResult? result) ? result : null));
    }

    /// <summary>Keeps offers from opening by themselves, until <see cref="UnsuppressPopUps"/> was called as often.</summary>
    public void SuppressPopUps() => _suppressions++;
    public void UnsuppressPopUps() => _suppressions--;
    public bool IsSuppressedPopUps => _suppressions > 0;

    /// <summary>Remembers that the player sees an offer now, and where.</summary>
    public void RegisterShown(SpecialOfferRewardPack offer, SpecialOfferSource source)
    {
        _source = source;
        Records.RegisterSpecialOfferShown(offer.ID);
    }

    void OnInitiatingPurchase(string productID)
    {
        if (productID == ActiveOffer?.ID) PauseTimer();
    }

    /// <summary>The offer stands until it is resumed. Its timer runs on unheard: who is killed while he is asked finds the offer again.</summary>
    public void PauseTimer()
    {
        if (ActiveOffer != null) _pausedTimerRemainingSeconds = Math.Max(1, SpecialOfferTimer.GetRemainingTimeInSeconds());
    }

    /// <summary>The offer has as much time left as when it was paused.</summary>
    public void ResumeTimer()
    {
        double left = _pausedTimerRemainingSeconds;
        ClearPauseData();
        if (left > 0) SpecialOfferTimer.StartTimer(left, ActiveOffer!.ID);
    }

    /// <summary>Forgets the pause, and the time with it.</summary>
    public void ClearPauseData() => _pausedTimerRemainingSeconds = 0;

    /// <summary>What was paid before the game was killed arrives without a pause.</summary>
    void OnPurchaseResult(string productID, bool successful, PurchaseFailureReason reason)
    {
        if (ActiveOffer is not { } offer || productID != offer.ID) return;
        if (successful) OnOfferPurchased(offer, _source);
        else ResumeTimer();
    }

    /// <summary>Records that the player has it, and ends it.</summary>
    public void OnOfferPurchased(SpecialOfferRewardPack offer, SpecialOfferSource source)
    {
        ClearPauseData();
        RegisterShown(offer, source);
        Publish(offer, source, isCancel: false);
        ActiveOffer = null; // first: else the end of its timer counts as its end
        SpecialOfferTimer.RemoveExpiredTimer();
        Activate(null, wasBought: true);
    }

    /// <param name="isCancel">The player went on without it.</param>
    public static void Publish(SpecialOfferRewardPack offer, SpecialOfferSource source, bool isCancel)
    {
        UnitorGame.EventAggregator?.Trigger(
            new EventSpecialOfferResult(GetOfferIndex(offer), offer.Diamonds, offer.GetRewardsForAnalytics(), isCancel, source));
    }
}
