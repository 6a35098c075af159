namespace Game;

/// <summary>
/// Manages the other games that this game promotes according to the remote configuration. Pays the reward for a promoted game as soon as
/// that game is found on this computer. If this cannot be checked, the reward is paid immediately.
/// </summary>
public sealed class CrossPromotionManager : AServiceManager<CrossPromotionManager>
{
    const int FocusPriority = 100;

    /// <summary>The delay before the images of promoted games are requested again after a failure, in seconds.</summary>
    const double RetryDelay = 30;

    static readonly RemoteConfigField<int> CooldownSeconds = new("cross_promo_ad_cooldown_in_seconds", 86_400, from: 0);
    static readonly RemoteConfigField<float> PopupInterval = new("popup_delay_seconds", 420, from: 0);
    static readonly RemoteFlag UsesCountdown = new("should_injected_ad_use_countdown", false);
    static readonly RemoteConfigField<CrossPromoOrderItem[]> Order = new("cross_promo_order", []);
    static readonly RemoteConfigField<InjectedAdCrossPromotionResourcePackage[]> WholeList = new("cross_promotion_windows_resources_urls_list", []);

    readonly RemoteConfigField<CrossPromoMaterials> _materials = new("cross_promo_materials", new());
    readonly RemoteConfigField<Dictionary<string, EventCrossPromotionResourcePackage>> _catalogue = new("cross_promotion_store_urls_dict", []);
    readonly Dictionary<string, byte[]> _images = [];
    InjectedAdCrossPromotionResourcePackage? _preselected;
    double _lastPopup;
    Routine? _rewardRetry, _preloadRetry;

    /// <summary>The translation key of the message that the reward will be paid when the promoted game is installed.</summary>
    public string RewardPendingInfoTerm { get; init; } = "titles.waits";

    public static bool ShouldInjectedAdUseCountdown => UsesCountdown;

    /// <summary>The key of this game in the catalogue of promoted games.</summary>
    public static string OwnID => GameMode.Main!.GameModeSkin.EventGameModePrefix;

    public IReadOnlyList<InjectedAdCrossPromotionResourcePackage> CrossPromotionResourcePackages { get; private set; } = [];

    /// <summary>Whether the images of the next promoted game are loaded.</summary>
    public bool IsPreloadedCrossPromoReady => _preselected != null;
    public Signal SignalOnPreloadReady { get; } = new();

    protected override void OnStarted()
    {
        SetNextPopupTime();
        MainScreenController.OnFocusReceived.AddListener(TryGrantNextPendingReward, FocusPriority);
        GameMode.DoWhenLoaded(() => SetCrossPromotionResourcePackagesUrlsList(ReadPackages()));
    }

    protected override void OnDestroyed()
    {
        MainScreenController.OnFocusReceived.RemoveListener(TryGrantNextPendingReward);
        base.OnDestroyed();
    }

    /// <summary>Checks for a pending reward when the game gets the focus, because the player may have installed a promoted game.</summary>
    protected override void OnFocus(bool focused)
    {
        if (focused) TryGrantNextPendingReward();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) TryGrantNextPendingReward();
    }

    public void SetCrossPromotionResourcePackagesUrlsList(IReadOnlyList<InjectedAdCrossPromotionResourcePackage> packages)
    {
        CrossPromotionResourcePackages = packages;
        SaveData.DoWhenLoaded(() => StartScreenshotsPreload());
    }

    IReadOnlyList<InjectedAdCrossPromotionResourcePackage> ReadPackages()
    {
        if (!Order.GetJson(out _)) return WholeList.Value;
        var packages = new List<InjectedAdCrossPromotionResourcePackage>();
        foreach (var item in Order.Value)
        {
            if (item.ID == OwnID || !_catalogue.Value.TryGetValue(item.ID, out var title)) continue;
            string video = item.VideoId == "" ? title.VideoId : item.VideoId, tagline = item.TaglineId == "" ? title.TaglineId : item.TaglineId;
            packages.Add(new()
            {
                ID = item.ID,
                Name = title.AppName,
                AppPackage = title.AppPackage,
                VideoId = video,
                VideoUrl = _materials.Value.VideoURLs.GetValueOrDefault(video, ""),
                TaglineId = tagline,
                Tagline = _materials.Value.Taglines.GetValueOrDefault(tagline, ""),
                GameIconUrl = title.AppIconUrl,
                MainGraphicUrl = title.MainGraphicUrl,
                HasAndroidVersion = title.HasFullAndroidVersion,
                AndroidStoreUrl = title.AndroidUrl,
                RewardCurrencyType = item.RewardCurrencyType,
                RewardCurrencyAmount = item.RewardCurrencyAmount,
            });
        }
        return packages;
    }

    /// <summary>Returns the full game on which an event is based, or null if there is none.</summary>
    public EventCrossPromotionResourcePackage? GetStoreListingResourcePackage(string gameModePrefix) =>
        _catalogue.Value.GetValueOrDefault(gameModePrefix);

    /// <summary>Returns the full game on which an event is based, or null if there is none or the player already has it.</summary>
    public static EventCrossPromotionResourcePackage? FindWholeGame(string gameModePrefix) =>
        AGame.Service<CrossPromotionManager>()?.GetStoreListingResourcePackage(gameModePrefix) is { HasFullVersionForCurrentPlatform: true } title
        && IsGameAlreadyDownloaded(title.AppPackage) != true && !IsGameAlreadyRewarded(title.AppPackage) ? title : null;

    static CrossPromotionCooldownRecordEntry RecordOf(string appPackage) => SaveData.AppData.GetCrossPromoCooldownRecordEntry(appPackage);

    /// <summary>Whether a game is installed on this computer, or null if that cannot be found out.</summary>
    public static bool? IsGameAlreadyDownloaded(string appPackage) => AppPackageInfoFinder.IsPackageInstalled(appPackage);

    /// <summary>Whether a game was promoted so recently that it must not be promoted again yet.</summary>
    public static bool IsPackageUnderCooldown(string appPackage)
    {
        double shown = (Run.Clock.LocalNow - RecordOf(appPackage).LastShow).TotalSeconds; // negative after the system clock was set back
        return shown >= 0 && shown < CooldownSeconds;
    }

    public static bool IsRewardAlreadyPending(string appPackage) => RecordOf(appPackage).IsRewardPending;
    public static bool IsGameAlreadyRewarded(string appPackage) => RecordOf(appPackage).AppIsAlreadyRewarded;

    /// <summary>Whether the given game can be promoted now.</summary>
    public static bool IsPackageViable(InjectedAdCrossPromotionResourcePackage package) => package.HasFullVersionForCurrentPlatform
        && !IsPackageUnderCooldown(package.AppPackage) && !IsRewardAlreadyPending(package.AppPackage) && !IsGameAlreadyRewarded(package.AppPackage)
        && IsGameAlreadyDownloaded(package.AppPackage) != true;

    public InjectedAdCrossPromotionResourcePackage? GetFirstAvailableCrossPromotionPackage() => CrossPromotionResourcePackages.FirstOrDefault(IsPackageViable);

    /// <summary>
    /// Returns the game to promote next, or null if its images are not loaded yet. The same game is returned until it is promoted.
    /// </summary>
    public InjectedAdCrossPromotionResourcePackage? GetPreloadedCrossPromotionPackage() => _preselected;

    public InjectedAdCrossPromotionResourcePackage? GetCrossPromotionPackage(string appPackage) =>
        CrossPromotionResourcePackages.FirstOrDefault(package => package.AppPackage == appPackage);

    /// <summary>Finds a game to promote, preferably one with images that are already loaded.</summary>
    public bool GetCrossPromotionResourcePackage(out InjectedAdCrossPromotionResourcePackage? package)
    {
        package = _preselected != null && IsPackageViable(_preselected) ? _preselected : GetFirstAvailableCrossPromotionPackage();
        _preselected = null;
        return package != null;
    }

    /// <summary>Loads the images of the next promoted game, if there is one.</summary>
    public void StartScreenshotsPreload(Action? then = null)
    {
        if (GetFirstAvailableCrossPromotionPackage() is { } next) PreloadCrossPromoScreenshots(next, then);
    }

    /// <summary>
    /// Loads the images of a promoted game and makes it the next one to be shown. If that fails, tries the following games in the list. If
    /// all fail, tries again after a delay.
    /// </summary>
    public void PreloadCrossPromoScreenshots(InjectedAdCrossPromotionResourcePackage package, Action? then = null) =>
        GetPicture(package.GameIconUrl, _ => GetPicture(package.MainGraphicUrl, _ =>
        {
            if (!IsPreloaded(package))
            {
                var rest = CrossPromotionResourcePackages.SkipWhile(other => other != package).Skip(1);
                if (rest.FirstOrDefault(IsPackageViable) is { } next) PreloadCrossPromoScreenshots(next, then);
                else
                {
                    _preloadRetry?.Stop(); // only one retry at a time
                    _preloadRetry = this.InvokeAfterTime(() => StartScreenshotsPreload(then), RetryDelay);
                }
                return;
            }
            _preselected = package;
            SignalOnPreloadReady.Dispatch();
            then?.Invoke();
        }));

    public bool IsPreloaded(InjectedAdCrossPromotionResourcePackage package) =>
        _images.ContainsKey(package.GameIconUrl) && _images.ContainsKey(package.MainGraphicUrl);

    /// <summary>Gets a still or animated image, from the web the first time and from memory afterwards.</summary>
    /// <param name="then">Receives the file, or null if it could not be downloaded or is not an image.</param>
    public void GetPicture(string address, Action<byte[]?> then)
    {
        if (_images.TryGetValue(address, out byte[]? known)) then(known);
        else GameServer.Fetch(address, answer =>
        {
            bool isImage = answer.IsDone && AnimatedTexture.IsPicture(answer.Body);
            if (isImage) _images[address] = answer.Body;
            then(isImage ? answer.Body : null);
        });
    }

    /// <summary>
    /// Shows a pop-up advert to a player who cannot afford something, unless the last one was too recent or the player is busy.
    /// </summary>
    public void TryShowInsufficientFundsPopupCrossPromotion()
    {
        if (Run.Clock.UnscaledNow < _lastPopup + PopupInterval || !Interruptions.IsPlayerAtBoard
            || AGame.Service<IAds>()?.ShowPopupIfReady("_lowFunds") != true) return;
        SetNextPopupTime();
        Interruptions.Begin("advert");
    }

    /// <summary>Starts the interval that has to pass before the next pop-up advert.</summary>
    public void SetNextPopupTime() => _lastPopup = Run.Clock.UnscaledNow;

    /// <summary>
    /// Opens the web page of a promoted game. The promised reward is recorded first, so that it is not lost if the game crashes.
    /// </summary>
    /// <param name="source">The part of this game from which the web page is opened. It is added to the address of the page.</param>
    /// <param name="clip">The player's click on the video of the promoted game, or null if no video was shown.</param>
    public void Download(InjectedAdCrossPromotionResourcePackage package, string context, string medium, string source, EventCrossPromoVidClick? clip = null)
    {
        bool isRewarded = IsRewarded(package);
        if (isRewarded)
        {
            SaveData.AppData.FlagCrossPromoEntryAsRewardPending(package.AppPackage, context, clip?.TargetGameID ?? "", clip?.VideoID ?? "",
                clip?.TaglineID ?? "", clip?.TriggerType ?? "", package.Reward);
        }
        OpenStore(package.GetStoreListingForCurrentPlatform(), medium, source);
        if (isRewarded) UnitorGame.Instance!.DoOnNextFrame(() => OnDownloadBegun(package));
    }

    static bool IsReward(CurrencyAmount promised) => promised is { ID: not CurrencyID.Undefined, Value: > 0 };

    public static bool IsRewarded(InjectedAdCrossPromotionResourcePackage package) =>
        IsReward(package.Reward) && !IsGameAlreadyRewarded(package.AppPackage);

    /// <summary>Opens a web page. Adds the source of the visit to the address, unless the link already names one.</summary>
    public static void OpenStore(string link, string medium, string source)
    {
        if (GameServer.ResolveAddress(link) is not { } page) return;
        string address = page.AbsoluteUri;
        if (!address.Contains("referrer", StringComparison.Ordinal))
        {
            address += $"{(page.Query == "" ? '?' : '&')}referrer=utm_medium%3D{medium}%26utm_source%3D{source}";
        }
        WebPage.Open(address);
    }

    void OnDownloadBegun(InjectedAdCrossPromotionResourcePackage package)
    {
        bool? isInstalled = IsGameAlreadyDownloaded(package.AppPackage);
        if (isInstalled == null) Pay(package);
        else if (isInstalled == true) GrantPromisedReward(package);
        else UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.InfoMessage,
            new InfoMessageContext(RewardPendingInfoTerm, new Dictionary<string, string> { ["PARAM1"] = package.Name }));
    }

    /// <summary>Rewards the player for installing a promoted game, if such a reward is still pending.</summary>
    public bool TryGrantNextPendingReward()
    {
        if (!SaveData.IsLoaded) return false;
        if (!Interruptions.IsGameVisible)
        {
            _rewardRetry?.Stop();
            _rewardRetry = this.InvokeWhen(static () => Interruptions.IsGameVisible, () => TryGrantNextPendingReward());
            return false;
        }
        foreach (var package in CrossPromotionResourcePackages)
            if (IsRewardAlreadyPending(package.AppPackage) && IsGameAlreadyDownloaded(package.AppPackage) != false) return GrantPromisedReward(package);
        return false;
    }

    /// <summary>
    /// Shows the promised reward in a window, and pays it when the window closes. While other windows are open, the reward stays pending.
    /// </summary>
    public bool GrantPromisedReward(InjectedAdCrossPromotionResourcePackage package)
    {
        if (RecordOf(package.AppPackage).PromisedReward is not { } reward || !IsReward(reward))
        {
            SaveData.AppData.WithdrawCrossPromoReward(package.AppPackage);
            return false;
        }
        var windows = UnitorGame.WindowMgr!;
        if (windows.GetOpenedWindow(WindowID.InfoMessage) is { } message) windows.CloseWindowImmediately(message);
        if (windows.OpenedWindows.Count > 0) return false;
        return windows.OpenWindowOnRoot(WindowID.ClaimCrossPromo, new ClaimCrossPromoContext(package, reward), _ => Pay(package)) != null;
    }

    /// <summary>Pays a promised reward, but only once: the wallet and the record of the payment are saved together.</summary>
    static void Pay(InjectedAdCrossPromotionResourcePackage package)
    {
        var record = RecordOf(package.AppPackage);
        if (record is not { IsRewardPending: true, PromisedReward: { } reward }) return;
        SaveData.AppData.FlagCrossPromoEntryAsAlreadyRewarded(package.AppPackage, out string context);
        Currency.Instance!.AddCurrency(reward, save: true);
        int gems = reward.ID == CurrencyID.Diamonds ? (int)reward.Value : 0;
        if (record.VideoID == "") UnitorGame.EventAggregator?.Trigger(new EventCrossPromoRewardClaimed(context, package.AppPackage, (int)reward.Value));
        else UnitorGame.EventAggregator?.Trigger(new EventCrossPromoVidReward(record.TargetGameID, record.VideoID, record.TaglineID, record.TriggerType, gems));
    }
}
