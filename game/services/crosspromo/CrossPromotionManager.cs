namespace Game;

/// <summary>
/// Knows the other titles that the game recommends, in their order, and keeps what was promised for them: the reward is paid once, as soon
/// as a title is found on this computer. Without remote values there are none.
/// </summary>
public sealed class CrossPromotionManager : AServiceManager<CrossPromotionManager>
{
    const int FocusPriority = 100;

    /// <summary>In seconds. How long it leaves a server alone that had no pictures.</summary>
    const double Patience = 30;

    static readonly RemoteConfigField<int> CooldownSeconds = new("cross_promo_ad_cooldown_in_seconds", 86_400, from: 0);
    static readonly RemoteConfigField<float> PopupInterval = new("popup_delay_seconds", 420, from: 0);
    static readonly RemoteFlag UsesCountdown = new("should_injected_ad_use_countdown", false);
    static readonly RemoteConfigField<CrossPromoOrderItem[]> Order = new("cross_promo_order", []);
    static readonly RemoteConfigField<InjectedAdCrossPromotionResourcePackage[]> WholeList = new("cross_promotion_windows_resources_urls_list", []);

    readonly RemoteConfigField<CrossPromoMaterials> _materials = new("cross_promo_materials", new());
    readonly RemoteConfigField<Dictionary<string, EventCrossPromotionResourcePackage>> _catalogue = new("cross_promotion_store_urls_dict", []);
    readonly Dictionary<string, byte[]> _pictures = [];
    InjectedAdCrossPromotionResourcePackage? _preselected;
    double _lastPopup;
    Routine? _nextTry, _nextLook;

    /// <summary>Tells the player that his reward waits until the title is there.</summary>
    public string RewardPendingInfoTerm { get; init; } = "titles.waits";

    public static bool ShouldInjectedAdUseCountdown => UsesCountdown;

    /// <summary>By which the catalogue knows this game.</summary>
    public static string OwnID => GameMode.Main!.GameModeSkin.EventGameModePrefix;

    public IReadOnlyList<InjectedAdCrossPromotionResourcePackage> CrossPromotionResourcePackages { get; private set; } = [];

    /// <summary>The pictures of the next title are there.</summary>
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

    /// <summary>The player comes back, perhaps with the title.</summary>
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

    /// <summary>The whole game behind an event. None for one that has none.</summary>
    public EventCrossPromotionResourcePackage? GetStoreListingResourcePackage(string gameModePrefix) =>
        _catalogue.Value.GetValueOrDefault(gameModePrefix);

    /// <summary>The whole game behind an event, for a player who does not have it yet.</summary>
    public static EventCrossPromotionResourcePackage? FindWholeGame(string gameModePrefix) =>
        AGame.Service<CrossPromotionManager>()?.GetStoreListingResourcePackage(gameModePrefix) is { HasFullVersionForCurrentPlatform: true } title
        && IsGameAlreadyDownloaded(title.AppPackage) != true && !IsGameAlreadyRewarded(title.AppPackage) ? title : null;

    static CrossPromotionCooldownRecordEntry RecordOf(string appPackage) => SaveData.AppData.GetCrossPromoCooldownRecordEntry(appPackage);

    /// <summary>None if it cannot be found out.</summary>
    public static bool? IsGameAlreadyDownloaded(string appPackage) => AppPackageInfoFinder.IsPackageInstalled(appPackage);

    /// <summary>It was shown not long ago.</summary>
    public static bool IsPackageUnderCooldown(string appPackage)
    {
        double shown = (Run.Clock.LocalNow - RecordOf(appPackage).LastShow).TotalSeconds; // below 0 after the clock was set back
        return shown >= 0 && shown < CooldownSeconds;
    }

    public static bool IsRewardAlreadyPending(string appPackage) => RecordOf(appPackage).IsRewardPending;
    public static bool IsGameAlreadyRewarded(string appPackage) => RecordOf(appPackage).AppIsAlreadyRewarded;

    /// <summary>Whether it can be offered now.</summary>
    public static bool IsPackageViable(InjectedAdCrossPromotionResourcePackage package) => package.HasFullVersionForCurrentPlatform
        && !IsPackageUnderCooldown(package.AppPackage) && !IsRewardAlreadyPending(package.AppPackage) && !IsGameAlreadyRewarded(package.AppPackage)
        && IsGameAlreadyDownloaded(package.AppPackage) != true;

    public InjectedAdCrossPromotionResourcePackage? GetFirstAvailableCrossPromotionPackage() => CrossPromotionResourcePackages.FirstOrDefault(IsPackageViable);

    /// <summary>The one whose pictures are there. It stays the next.</summary>
    public InjectedAdCrossPromotionResourcePackage? GetPreloadedCrossPromotionPackage() => _preselected;

    public InjectedAdCrossPromotionResourcePackage? GetCrossPromotionPackage(string appPackage) =>
        CrossPromotionResourcePackages.FirstOrDefault(package => package.AppPackage == appPackage);

    /// <summary>The one whose pictures are there, else the first that can be offered.</summary>
    public bool GetCrossPromotionResourcePackage(out InjectedAdCrossPromotionResourcePackage? package)
    {
        package = _preselected != null && IsPackageViable(_preselected) ? _preselected : GetFirstAvailableCrossPromotionPackage();
        _preselected = null;
        return package != null;
    }

    /// <summary>Fetches the pictures of the next title, if there is one.</summary>
    public void StartScreenshotsPreload(Action? then = null)
    {
        if (GetFirstAvailableCrossPromotionPackage() is { } next) PreloadCrossPromoScreenshots(next, then);
    }

    /// <summary>
    /// Fetches the pictures of a title and makes it the next one. If they are missing, the title behind it has its turn, and after the last
    /// one, a while later, the first again.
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
                    _nextLook?.Stop(); // one is enough
                    _nextLook = this.InvokeAfterTime(() => StartScreenshotsPreload(then), Patience);
                }
                return;
            }
            _preselected = package;
            SignalOnPreloadReady.Dispatch();
            then?.Invoke();
        }));

    public bool IsPreloaded(InjectedAdCrossPromotionResourcePackage package) =>
        _pictures.ContainsKey(package.GameIconUrl) && _pictures.ContainsKey(package.MainGraphicUrl);

    /// <summary>Or a clip: from the web the first time, then from memory.</summary>
    /// <param name="then">Gets none if it could not be fetched, or is no picture.</param>
    public void GetPicture(string address, Action<byte[]?> then)
    {
        if (_pictures.TryGetValue(address, out byte[]? known)) then(known);
        else GameServer.Fetch(address, answer =>
        {
            bool isThere = answer.IsDone && AnimatedTexture.IsPicture(answer.Body);
            if (isThere) _pictures[address] = answer.Body;
            then(isThere ? answer.Body : null);
        });
    }

    /// <summary>For a player who lacks money, now and then. Who has found something else to do is asked after his next attempt.</summary>
    public void TryShowInsufficientFundsPopupCrossPromotion()
    {
        if (Run.Clock.UnscaledNow < _lastPopup + PopupInterval || !Interruptions.IsPlayerAtBoard
            || AGame.Service<IAds>()?.ShowPopupIfReady("_lowFunds") != true) return;
        SetNextPopupTime();
        Interruptions.Begin("advert");
    }

    /// <summary>From now on the whole interval has to pass.</summary>
    public void SetNextPopupTime() => _lastPopup = Run.Clock.UnscaledNow;

    /// <summary>Sends the player to the title's page. What he gets for it is promised first, so that no crash takes it away.</summary>
    /// <param name="source">Tells that page where he comes from.</param>
    /// <param name="clip">What he has seen of the title, if that was a clip.</param>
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

    /// <summary>A link that says already where the player comes from stays as it is.</summary>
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

    /// <summary>For the first title that has been fetched, as soon as the player sees the game.</summary>
    public bool TryGrantNextPendingReward()
    {
        if (!SaveData.IsLoaded) return false;
        if (!Interruptions.IsGameVisible)
        {
            _nextTry?.Stop();
            _nextTry = this.InvokeWhen(static () => Interruptions.IsGameVisible, () => TryGrantNextPendingReward());
            return false;
        }
        foreach (var package in CrossPromotionResourcePackages)
            if (IsRewardAlreadyPending(package.AppPackage) && IsGameAlreadyDownloaded(package.AppPackage) != false) return GrantPromisedReward(package);
        return false;
    }

    /// <summary>Tells the player of it, and pays when he has seen it. While he is busy, it waits.</summary>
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

    /// <summary>Once, whoever asks: record and wallet reach the disk together.</summary>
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
