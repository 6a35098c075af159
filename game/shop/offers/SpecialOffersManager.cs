using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>
/// Starts special offers: one at a time, each for a limited time and followed by a pause. The next offer is chosen at random, but earlier
/// purchases influence the choice. An offer does not end while the player is buying it. If the purchase fails, the offer still has the time
/// that was left before.
/// </summary>
public sealed class SpecialOffersManager : Singleton<SpecialOffersManager>
{
    static readonly RemoteConfigField<SpecialOffersConfig> Config = new("special_offers_v2", new());

    static readonly PerRun<(Signal Changed, Signal<bool> Over)> Signals = new(() => (new(), new()));

    SpecialOfferSource _source;
    double _pausedTimerRemainingSeconds;
    int _suppressions;

    /// <summary>Counts down the remaining time of the current special offer. The timer's parameter is the id of the offer.</summary>
    public required TimerController SpecialOfferTimer { get; init; }

    /// <summary>Runs until the next special offer can start.</summary>
    public required TimerController SpecialOfferCooldownTimer { get; init; }

    /// <summary>All special offers, in the order in which they become available to the player.</summary>
    public static IReadOnlyList<SpecialOfferRewardPack> SpecialOffers => Config.Value.SpecialOffers;

    /// <summary>The current special offer, or null if there is none. An offer stays current while the player is buying it.</summary>
    public SpecialOfferRewardPack? ActiveOffer { get; private set; }

    /// <summary>The index of the current offer in <see cref="SpecialOffers"/>, or -1 if there is none.</summary>
    public int ActiveOfferIndex => ActiveOffer == null ? -1 : GetOfferIndex(ActiveOffer);

    /// <summary>
    /// Whether the timer of the current special offer is running. The timer also runs while the player is buying the offer. If the purchase
    /// fails, it starts again with the time that was left before.
    /// </summary>
    public bool IsOfferTimerRunning => SpecialOfferTimer.State == TimerState.Running;

    public static Signal OnActiveOfferChanged => Signals.Value.Changed;

    /// <summary>Dispatched when a special offer has ended, with true if the player has bought it.</summary>
    public static Signal<bool> OnOfferOver => Signals.Value.Over;

    /// <summary>Whether the player is buying the current offer. The displayed remaining time then stands still.</summary>
    public bool IsPaused => _pausedTimerRemainingSeconds > 0;

    static AppDataSO Records => SaveData.AppData;
    static DateTime Now => Run.Clock.LocalNow;

    /// <summary>
    /// The seconds until the next special offer can start; 0 or less if it can start now. Ignores the saved time of the last offer if that
    /// time is in the future, because the system clock was wrong.
    /// </summary>
    static double SecondsToNextOffer => Records.LastShownSpecialOfferTime is { } last && last <= Now
        ? Config.Value.SharedParameters.MinDelayHours * 3600 - (Now - last).TotalSeconds
        : 0;

    public static bool TryGetOfferByID(string? id, [NotNullWhen(true)] out SpecialOfferRewardPack? offer) =>
        (offer = SpecialOffers.FirstOrDefault(offer => offer.ID == id)) != null;

    /// <returns>The index in <see cref="SpecialOffers"/>, or -1 if the offer is not in the list.</returns>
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

    /// <summary>
    /// Updates the current offer. An offer ends when its time is over, when it is removed from the list of offers, or when the store no
    /// longer sells it.
    /// </summary>
    void Refresh()
    {
        // before the remote list of offers has arrived, a valid offer could be ended by mistake
        if (IsPaused || !SaveData.IsLoaded || !RemoteConfigFetcher.HasEnded) return;
        SpecialOfferRewardPack? offer = null;
        if (IsOfferTimerRunning && TryGetOfferByID(SpecialOfferTimer.TimerParam, out offer) && !IsSold(offer)) offer = null;
        if (IsOfferTimerRunning && offer == null) SpecialOfferTimer.RemoveExpiredTimer(); // the timer then calls this method again, which ends the offer
        else if (offer != ActiveOffer) Activate(offer, wasBought: false);
        else if (offer == null) StartCooldown();
    }

    /// <summary>
    /// Whether an offer is in the list of offers and the store sells it. While the store service is not ready, the list alone decides.
    /// </summary>
    static bool IsSold(SpecialOfferRewardPack offer) => SpecialOffers.Contains(offer)
        && (AGame.Service<IPurchasingManager>() is not { Initialized: true } store || store.GetProduct(offer.ID) != null);

    void Activate(SpecialOfferRewardPack? offer, bool wasBought)
    {
        ActiveOffer = offer;
        if (offer != null) SpecialOfferCooldownTimer.RemoveExpiredTimer();
        else
        {
            OnOfferOver.Dispatch(wasBought); // first, because the window of the offer closes and records that the offer was shown until now
            StartCooldown();
        }
        OnActiveOfferChanged.Dispatch();
    }

    void StartCooldown()
    {
        if (SecondsToNextOffer > 0 && SpecialOfferCooldownTimer.State != TimerState.Running) SpecialOfferCooldownTimer.StartTimer(SecondsToNextOffer);
    }

    public bool TryStartOffer()
    {
        if (ActiveOffer != null || !SaveData.IsLoaded) return false;
        StartCooldown(); // the timer can end too early, because it does not follow the local time, for example at the end of summer time
        return GameMode.CurrentIfReady is { IsMainGameMode: true } && SecondsToNextOffer <= 0 && ChooseNewActiveOffer() is { } offer && StartOffer(offer);
    }

    /// <summary>
    /// Makes an offer the current one, whatever the player has bought or seen before. If the offer is already the current one, its
    /// remaining time does not change.
    /// </summary>
    /// <returns>Whether the offer is current after this call. False, for example, if the offer is not for sale.</returns>
    public bool StartOffer(SpecialOfferRewardPack offer)
    {
        if (offer == ActiveOffer) return true;
        if (!IsSold(offer)) return false;
        ClearPauseData();
        Records.RegisterSpecialOfferStarted(offer.ID);
        SpecialOfferTimer.StartTimer(offer.HourDuration * 3600, offer.ID);
        Refresh(); // needed if the timer was already running, because it then dispatches no change of state
        return ActiveOffer == offer;
    }

    static SpecialOfferRewardPack? ChooseNewActiveOffer()
    {
        float[] weights = GetOfferWeights();
        return weights.Any(weight => weight > 0) ? SpecialOffers[RandomHelper.RandomWeighted(weights)] : null;
    }

    /// <summary>
    /// Returns the weight of each special offer in the random choice of the next one. The weight is 0 for offers that must not be chosen.
    /// </summary>
    public static float[] GetOfferWeights()
    {
        var offers = SpecialOffers;
        float[] weights = new float[offers.Count];
        int lastShown = LastWhere(offer => Records.TryGetSpecialOfferLastShownTime(offer.ID, out _)),
            lastBought = LastWhere(offer => Records.TryGetSpecialOfferLastBoughtTime(offer.ID, out _));
        float[] rates = GetOfferSuccessRates();
        float best = -1;
        // The player has to buy an offer before the next one in the list can be chosen.
        for (int i = Math.Min(offers.Count - 1, Math.Min(lastShown, lastBought) + 1); i >= 0; i--)
        {
            float rate = rates[i];
            // skips an offer if the player buys a more valuable one just as often or more often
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

    /// <summary>
    /// Returns for each offer how often it ended with a purchase, from 0 to 1. The rate is 1 for offers that have never expired.
    /// </summary>
    public static float[] GetOfferSuccessRates() => [.. SpecialOffers.Select(GetOfferSuccessRate)];

    static float GetOfferSuccessRate(SpecialOfferRewardPack offer)
    {
        int bought = offer.GetNumTimesBought(), expired = GetTimesOfferExpired(offer.ID);
        return expired < 1 ? 1 : bought / (float)(bought + expired);
    }

    public static int GetTimesOfferExpired(string id) =>
        Records.GetNumTimesSpecialOfferStarted(id) - Records.GetNumTimesSpecialOfferBought(id) - (Instance?.ActiveOffer?.ID == id ? 1 : 0);

    /// <summary>
    /// Lets the current offer expire after some seconds, for developers. If there is no current offer, one is started first, without the
    /// usual pause.
    /// </summary>
    public void DebugExpireCurrentOffer(float delay)
    {
        Records.LastShownSpecialOfferTime = Now.AddHours(-Config.Value.SharedParameters.MinDelayHours);
        if (ActiveOffer != null || TryStartOffer()) SpecialOfferTimer.StartTimer(delay, ActiveOffer!.ID);
    }

    /// <summary>Shows the current special offer, or a new one, to a player who has too few diamonds.</summary>
    /// <returns>Whether an offer is shown. False, for example, if there is none or the player has seen it recently.</returns>
    public bool TryShowActiveOfferOrStartNew()
    {
        if (GameMode.CurrentIfReady is not { IsMainGameMode: true } || ActiveOffer == null && !TryStartOffer() || ActiveOffer is not { } offer
            || WasShownLately(offer) || UnitorGame.WindowMgr!.GetOpenedWindow(WindowID.IAPShop) != null || IsSuppressedPopUps) return false;
        ShowActiveOffer();
        return true;
    }

    /// <summary>Opens the current special offer as a pop-up, unless <see cref="SuppressPopUps"/> prevents this.</summary>
    public void ShowActiveOffer()
    {
        if (!IsSuppressedPopUps) OpenSpecialOfferWindow(SpecialOfferSource.PopUp);
    }

    static bool WasShownLately(SpecialOfferRewardPack offer) => Records.TryGetSpecialOfferLastShownTime(offer.ID, out var shown)
        && shown <= Now && (Now - shown).TotalHours < Config.Value.SharedParameters.MinShowDelayHours;

    /// <param name="source">What led the player to the special offer.</param>
    /// <param name="pack">The offer to show, which is started if it is not the current one; null to show the current offer.</param>
    /// <param name="onClosed">Called with the result of the window; null if other code has closed the window.</param>
    public void OpenSpecialOfferWindow(SpecialOfferSource source, SpecialOfferRewardPack? pack = null, Action<SpecialOfferWindowResult?>? onClosed = null)
    {
        if ((pack ?? ActiveOffer) is not { } offer || !IsSold(offer)) return;
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.SpecialOffer, new SpecialOfferContext(source, offer),
            closed => onClosed?.Invoke(closed.TryCastResult(out SpecialOfferWindowResult? result) ? result : null));
    }

    /// <summary>
    /// Prevents special offers from opening by themselves, until <see cref="UnsuppressPopUps"/> has been called as often as this method.
    /// </summary>
    public void SuppressPopUps() => _suppressions++;
    public void UnsuppressPopUps() => _suppressions--;
    public bool IsSuppressedPopUps => _suppressions > 0;

    /// <summary>Records that a special offer is being shown to the player, and what led to it.</summary>
    public void RegisterShown(SpecialOfferRewardPack offer, SpecialOfferSource source)
    {
        _source = source;
        Records.RegisterSpecialOfferShown(offer.ID);
    }

    void OnInitiatingPurchase(string productID)
    {
        if (productID == ActiveOffer?.ID) PauseTimer();
    }

    /// <summary>
    /// Stores the remaining time of the current special offer. <see cref="ResumeTimer"/> restores it after a failed purchase.
    /// </summary>
    public void PauseTimer()
    {
        if (ActiveOffer != null) _pausedTimerRemainingSeconds = Math.Max(1, SpecialOfferTimer.GetRemainingTimeInSeconds());
    }

    /// <summary>Continues the current offer with the time that was left at <see cref="PauseTimer"/>.</summary>
    public void ResumeTimer()
    {
        double left = _pausedTimerRemainingSeconds;
        ClearPauseData();
        if (left > 0) SpecialOfferTimer.StartTimer(left, ActiveOffer!.ID);
    }

    /// <summary>Ends the pause of the current offer without restoring the time that was left.</summary>
    public void ClearPauseData() => _pausedTimerRemainingSeconds = 0;

    /// <summary>Ends the current offer if it was bought. If the purchase has failed, the countdown of the offer continues.</summary>
    void OnPurchaseResult(string productID, bool successful, PurchaseFailureReason reason)
    {
        if (ActiveOffer is not { } offer || productID != offer.ID) return;
        if (successful) OnOfferPurchased(offer, _source);
        else ResumeTimer();
    }

    /// <summary>Reports the purchase of a special offer, and ends the offer.</summary>
    public void OnOfferPurchased(SpecialOfferRewardPack offer, SpecialOfferSource source)
    {
        ClearPauseData();
        RegisterShown(offer, source);
        Publish(offer, source, isCancel: false);
        ActiveOffer = null; // cleared first, because Refresh would otherwise report that the offer was not bought
        SpecialOfferTimer.RemoveExpiredTimer();
        Activate(null, wasBought: true);
    }

    /// <param name="isCancel">Whether the window of the special offer was closed without a purchase.</param>
    public static void Publish(SpecialOfferRewardPack offer, SpecialOfferSource source, bool isCancel)
    {
        UnitorGame.EventAggregator?.Trigger(
            new EventSpecialOfferResult(GetOfferIndex(offer), offer.Diamonds, offer.GetRewardsForAnalytics(), isCancel, source));
    }
}
