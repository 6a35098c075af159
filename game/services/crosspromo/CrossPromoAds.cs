namespace Game;

/// <summary>
/// An advert network that sometimes promotes another game instead of showing an advert. Each kind of advert that can be replaced has a
/// component on the same object.
/// </summary>
public sealed class CrossPromoAds : AAdverts;

/// <summary>Sometimes replaces one kind of advert, for example interstitials, with a promotion of another game.</summary>
public abstract class ABaseCrossPromoAdsProvider : Component, IOnAdShownListener
{
    /// <summary>
    /// The probability, from 0 to 1, that another game is promoted instead of an advert. Applies as soon as there were enough adverts since
    /// the last promotion.
    /// </summary>
    public float ChanceToShow { get; init; } = 1;
    public int NumAdsCooldown { get; init; } = 3;

    /// <summary>The name of the remote setting that overrides <see cref="ChanceToShow"/>.</summary>
    public string RemoteConfigParamChance { get; init; } = "cross_promo_rewarded_chance";
    public string RemoteConfigParamCooldownAds { get; init; } = "cross_promo_cooldown_num_ads";

    RemoteConfigField<float> Probability => field ??= new(RemoteConfigParamChance, ChanceToShow);
    RemoteConfigField<int> AdsBetween => field ??= new(RemoteConfigParamCooldownAds, NumAdsCooldown, from: 0);

    /// <summary>The number of adverts since the last promotion of another game. Stored in the save.</summary>
    protected abstract int CurrentCooldown { get; set; }

    [AliveOrNull] static CrossPromotionManager? Promotions => AGame.Service<CrossPromotionManager>();

    protected override void OnStarted() => AGame.WhenService<CrossPromotionManager>().Then(promotions =>
    {
        Subscribe(promotions.SignalOnPreloadReady, OnPreloadReady);
        if (promotions.IsPreloadedCrossPromoReady) OnPreloadReady();
    });

    void OnPreloadReady() => DispatchLoadedSignal(true);

    protected abstract void DispatchLoadedSignal(bool ready);

    public void OnAdShown(string placementID) => CurrentCooldown++;

    public bool IsLoaded() => SaveData.IsLoaded && Chance.Range(0f, 1f) <= Probability && CurrentCooldown >= AdsBetween
        && Promotions is { IsPreloadedCrossPromoReady: true };

    /// <param name="closed">Called when the window of the promotion closes. Never called if this method returns false.</param>
    protected bool Show(string source, Action closed)
    {
        if (Promotions is not { } promotions || !promotions.GetCrossPromotionResourcePackage(out var package)) return false;
        var context = new InjectedCrossPromoContext(package!, source, ShouldApplyCooldown: true, AllowCountdown: true);
        bool isOpen = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.InjectedCrossPromo, context, _ =>
        {
            closed();
            promotions.StartScreenshotsPreload();
        }) != null;
        if (isOpen) CurrentCooldown = -1; // becomes 0 when OnAdShown counts this promotion as an advert
        return isOpen;
    }
}

public sealed class CrossPromoInterstitialAds : ABaseCrossPromoAdsProvider, IInterstitialAds
{
    public Signal<bool> OnInterstitialLoadedChangeSignal { get; } = new();
    public Signal OnInterstitialClosedSignal { get; } = new();
    public Signal OnInterstitialFailedSignal { get; } = new();

    protected override int CurrentCooldown
    {
        get => SaveData.AppData.CrossPromoCooldownInterstitial;
        set => SaveData.AppData.CrossPromoCooldownInterstitial = value;
    }

    protected override void DispatchLoadedSignal(bool ready) => OnInterstitialLoadedChangeSignal.Dispatch(ready);

    public bool ShowIfReady() => Show("_interstitial", OnInterstitialClosedSignal.Dispatch);
}

public sealed class CrossPromoPopupAds : ABaseCrossPromoAdsProvider, IPopupAds
{
    public Signal<bool> OnPopupLoadedChangeSignal { get; } = new();
    public Signal OnPopupClosedSignal { get; } = new();

    protected override int CurrentCooldown
    {
        get => SaveData.AppData.CrossPromoCooldownPopup;
        set => SaveData.AppData.CrossPromoCooldownPopup = value;
    }

    protected override void DispatchLoadedSignal(bool ready) => OnPopupLoadedChangeSignal.Dispatch(ready);

    public bool ShowIfReady(string source) => Show(source, OnPopupClosedSignal.Dispatch);
}

public sealed class CrossPromoRewardedAds : ABaseCrossPromoAdsProvider, IRewardedVideoAds
{
    public Signal<bool> OnVideoLoadedChangeSignal { get; } = new();
    public Signal<string, bool> OnVideoWatchResultSignal { get; } = new();
    public Signal OnVideoClosedSignal { get; } = new();

    /// <summary>Never dispatched, because <see cref="CrossPromotionManager"/> loads the promotions and reports no failures.</summary>
    public Signal OnFailedToLoadAdSignal { get; } = new();

    protected override int CurrentCooldown
    {
        get => SaveData.AppData.CrossPromoCooldownRewarded;
        set => SaveData.AppData.CrossPromoCooldownRewarded = value;
    }

    protected override void DispatchLoadedSignal(bool ready) => OnVideoLoadedChangeSignal.Dispatch(ready);

    /// <summary>
    /// Promotes another game instead of showing a rewarded video. The promotion always counts as a watched video, whatever the player does.
    /// </summary>
    public bool ShowIfReady(string uniqueVideoID) => Show("_rewarded", () =>
    {
        OnVideoWatchResultSignal.Dispatch(uniqueVideoID, true);
        OnVideoClosedSignal.Dispatch();
    });
}
