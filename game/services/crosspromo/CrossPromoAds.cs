namespace Game;

/// <summary>Now and then another title stands in for an advert. Which kinds the components beside it tell.</summary>
public sealed class CrossPromoAds : AAdverts;

/// <summary>Has its turn after so many adverts of its kind.</summary>
public abstract class ABaseCrossPromoAdsProvider : Component, IOnAdShownListener
{
    /// <summary>From 0 to 1.</summary>
    public float ChanceToShow { get; init; } = 1;
    public int NumAdsCooldown { get; init; } = 3;

    /// <summary>The names of the remote values that can replace them.</summary>
    public string RemoteConfigParamChance { get; init; } = "cross_promo_rewarded_chance";
    public string RemoteConfigParamCooldownAds { get; init; } = "cross_promo_cooldown_num_ads";

    RemoteConfigField<float> Probability => field ??= new(RemoteConfigParamChance, ChanceToShow);
    RemoteConfigField<int> AdsBetween => field ??= new(RemoteConfigParamCooldownAds, NumAdsCooldown, from: 0);

    /// <summary>Adverts since its last turn. Kept in the save.</summary>
    protected abstract int CurrentCooldown { get; set; }

    [AliveOrNullAttribute] static CrossPromotionManager? Titles => AGame.Service<CrossPromotionManager>();

    protected override void OnStarted() => AGame.WhenService<CrossPromotionManager>().Then(titles =>
    {
        Subscribe(titles.SignalOnPreloadReady, OnPreloadReady, Until.Destroyed);
        if (titles.IsPreloadedCrossPromoReady) OnPreloadReady();
    });

    void OnPreloadReady() => DispatchLoadedSignal(true);

    protected abstract void DispatchLoadedSignal(bool ready);

    public void OnAdShown(string placementID) => CurrentCooldown++;

    public bool IsLoaded() => SaveData.IsLoaded && Chance.Range(0f, 1f) <= Probability && CurrentCooldown >= AdsBetween
        && Titles is { IsPreloadedCrossPromoReady: true };

    /// <param name="closed">Only after an answer of true.</param>
    protected bool Show(string source, Action closed)
    {
        if (Titles is not { } titles || !titles.GetCrossPromotionResourcePackage(out var package)) return false;
        var context = new InjectedCrossPromoContext(package!, source, ShouldApplyCooldown: true, AllowCountdown: true);
        bool isOpen = UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.InjectedCrossPromo, context, _ =>
        {
            closed();
            titles.StartScreenshotsPreload();
        }) != null;
        if (isOpen) CurrentCooldown = -1; // this one is counted, too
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

    protected override int CurrentCooldown
    {
        get => SaveData.AppData.CrossPromoCooldownRewarded;
        set => SaveData.AppData.CrossPromoCooldownRewarded = value;
    }

    protected override void DispatchLoadedSignal(bool ready) => OnVideoLoadedChangeSignal.Dispatch(ready);

    /// <summary>Counts as watched, whatever the player does there.</summary>
    public bool ShowIfReady(string uniqueVideoID) => Show("_rewarded", () =>
    {
        OnVideoWatchResultSignal.Dispatch(uniqueVideoID, true);
        OnVideoClosedSignal.Dispatch();
    });
}
