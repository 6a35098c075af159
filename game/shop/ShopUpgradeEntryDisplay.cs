using System.Globalization;
using System.Numerics;

namespace Game;

/// <summary>
/// A row of the shop that sells the next level of an upgrade for coins. In addition to paying, the player has to watch a video or, if
/// timers are enabled, to wait.
/// </summary>
public sealed class ShopUpgradeEntryDisplay : AShopEntryDisplay<ShopUpgradeEntryData>
{
    public enum UpgradeState { Upgradable, Upgrading, Claimable, MaxedOut }

    static readonly RemoteFlag TimersEnabled = new("shopupgrades_enable_timers", otherwise: false);

    UpgradeState _state;
    int _numAffordable, _skipVideoTimerState;

    public required VideoButton PurchaseButtonAd { get; init; }
    public required Button PurchaseButtonTimed { get; init; }

    /// <summary>Plays a video that shortens the wait for the next level of the upgrade.</summary>
    public required VideoButton SkipTimeAdButton { get; init; }
    public required Button ClaimButtonTimed { get; init; }

    /// <summary>
    /// Opens the window that sells the next level of this upgrade. Does nothing if the highest level is reached, or if the player has to
    /// wait for each upgrade because of <see cref="TimersEnabled"/>.
    /// </summary>
    public required Button DetailsButton { get; init; }

    /// <summary>The displays of the price of the next level, one on each purchase button.</summary>
    public required IReadOnlyList<CurrencyDisplay> PriceDisplays { get; init; }
    public required TimeSpanDisplay SkipButtonTimeSpanDisplay { get; init; }
    public required TimeSpanDisplay UpgradeDurationTimeSpanDisplay { get; init; }

    /// <summary>Shows how many of the upgrade's next levels the player can afford together.</summary>
    public required NumberAlertHintDisplay NumberAlertHint { get; init; }
    public required LiveOpsAwareTimerController Timer { get; init; }
    public required Image Image { get; init; }
    public required Localize NameLoc { get; init; }
    public required Label LevelNumber { get; init; }
    public required Label CurrentLevelValue { get; init; }
    public required Label NextLevelValue { get; init; }
    public required AToggleableBehaviour TimersEnabledToggle { get; init; }
    public required AToggleableBehaviour AffordableToggle { get; init; }

    /// <summary>Switched on if the player has at least level 1 of the upgrade.</summary>
    public required AToggleableBehaviour OwnedToggle { get; init; }

    /// <summary>Shows the parts of this shop row that belong to the upgrade's current <see cref="UpgradeState"/>.</summary>
    public required AMultiStateBehaviour StateBehaviour { get; init; }

    public bool IsAffordable => _numAffordable > 0;
    UpgradeType Type => Data.UpgType;
    int NextLevel => Economy.GetShopUpgradeCurrentLevel(Type) + 1;

    /// <summary>
    /// Subscribes to the buttons permanently, not only while this row of the shop is visible. Otherwise, the player would get no reward for
    /// a video that ends after the row was hidden.
    /// </summary>
    protected override void OnCreated()
    {
        PurchaseButtonAd.SignalVideoWatched.AddListener(OnAdPurchaseVideoWatched);
        SkipTimeAdButton.SignalVideoStarted.AddListener(OnSkipTimeVideoStarted);
        SkipTimeAdButton.SignalVideoWatched.AddListener(OnSkipTimeVideoWatched);
        PurchaseButtonTimed.Clicked += OnTimedPurchaseClicked;
        ClaimButtonTimed.Clicked += OnClaimButtonTimedClicked;
        DetailsButton.Clicked += OnDetailsClicked;
    }

    protected override void OnEnabled() => Subscribe(Currency.Instance?.SignalOnCurrencyChange, OnCurrencyChanged);

    protected override void OnDataLinked(ShopUpgradeEntryData data)
    {
        Timer.SignalOnTimerStateChange.RemoveListener(OnTimerStateChanged); // setting TimerID below dispatches this signal, although no timer has changed
        Timer.TimerID = $"Upgrade{Type}";
        Timer.SignalOnTimerStateChange.AddListener(OnTimerStateChanged);
        PurchaseButtonAd.LocationID = $"BuyUpgrade{Type}";
        SkipTimeAdButton.LocationID = $"SkipUpgrade{Type}";
        Image.Sprite = GameMode.GameModeSkin.GetUpgradeIconByType(Type);
        NameLoc.Term = Economy.GetShopUpgradeDefinition(Type)!.NameTerm.Term;
    }

    public override void RefreshCell()
    {
        int level = NextLevel - 1;
        _state = GetState();
        StateBehaviour.ApplyState(_state);
        OwnedToggle.State = level > 0;
        TimersEnabledToggle.State = TimersEnabled;
        LevelNumber.Text = level.ToString(CultureInfo.InvariantCulture);
        CurrentLevelValue.Text = Format(Economy.GetShopUpgradeValueAtCurrentLevel(Type));
        SkipButtonTimeSpanDisplay.CurrentTimeSpan = Economy.GetUpgradeSkipDuration();
        if (_state == UpgradeState.MaxedOut) return;
        var next = Economy.GetShopUpgradeLevelDefinition(Type, NextLevel);
        NextLevelValue.Text = Format(next.Value);
        UpgradeDurationTimeSpanDisplay.CurrentTimeSpan = next.UpgradeDuration;
        foreach (var price in PriceDisplays) price.SetCurrency(Economy.GetShopUpgradePrice(Type, NextLevel));
        _numAffordable = -1;
        UpdatePurchasableState();
    }

    UpgradeState GetState() => NextLevel > Economy.GetShopUpgradeMaxLevel(Type) ? UpgradeState.MaxedOut : Timer.State switch
    {
        TimerState.Running => UpgradeState.Upgrading,
        TimerState.Expired => UpgradeState.Claimable,
        TimerState.NotRunning or TimerState.Undefined => UpgradeState.Upgradable,
    };

    string Format(double value) => Economy.GetShopUpgradeDefinition(Type)!.ValueFormatter.FormatValue((float)value);

    void OnCurrencyChanged(CurrencyID id, double value, double difference, Vector3 position)
    {
        if (id == Economy.PrimaryCurrency && _state != UpgradeState.MaxedOut) UpdatePurchasableState();
    }

    /// <summary>
    /// Shows how many levels of the upgrade the player can afford. Does nothing if the number is unchanged, because this method is called
    /// whenever the player's coins change.
    /// </summary>
    public void UpdatePurchasableState()
    {
        int affordable = Economy.GetNumAffordableUpgradeLevels(Type, Currency.Instance!.GetCurrency(Economy.PrimaryCurrency));
        if (affordable == _numAffordable) return;
        _numAffordable = affordable;
        AffordableToggle.State = IsAffordable;
        NumberAlertHint.SetAlertNumber(affordable);
        if (IsAffordable) PurchaseButtonAd.ResetSuppression();
        else PurchaseButtonAd.SuppressWithMessage(HintMessagesManager.InsufficientFundsTerm);
    }

    void OnTimerStateChanged(TimerState state)
    {
        if (GetState() != _state) UnitorGame.EventAggregator?.Trigger(new EventRefreshUpgrades());
    }

    void OnAdPurchaseVideoWatched()
    {
        int level = NextLevel;
        if (IsAffordable && Economy.PurchaseShopUpgrade(Type) == Economy.PurchaseUpgradeResult.Success)
            Publish(new EventShopUpgradePurchase(Type, level, 0, 0));
    }

    void OnTimedPurchaseClicked()
    {
        if (!Economy.PayForShopUpgrade(Type))
        {
            HintMessagesManager.SpawnMessage(
                HintMessagesManager.InsufficientFundsTerm, HintMessagesManager.ColorNegative, PurchaseButtonTimed.Object);
            return;
        }
        int seconds = GetDurationInSeconds(NextLevel);
        Timer.StartTimer(seconds);
        Publish(new EventShopUpgradePurchase(Type, NextLevel, seconds, seconds));
    }

    void OnSkipTimeVideoStarted() => _skipVideoTimerState = (int)Timer.GetRemainingTimeInSeconds();

    void OnSkipTimeVideoWatched()
    {
        Timer.RemoveTime(Economy.GetUpgradeSkipDuration().TotalSeconds);
        UnitorGame.EventAggregator?.Trigger(
            new EventShopUpgradeSkip(Type, NextLevel, GetDurationInSeconds(NextLevel), _skipVideoTimerState));
    }

    void OnClaimButtonTimedClicked()
    {
        if (Timer.State != TimerState.Expired) return;
        int level = NextLevel;
        Timer.RemoveExpiredTimer();
        Economy.ClaimShopUpgrade(Type);
        Publish(new EventShopUpgradeClaim(Type, level, GetDurationInSeconds(level), 0));
    }

    void OnDetailsClicked()
    {
        if (_state != UpgradeState.Upgradable || TimersEnabled) return;
        var (type, level) = (Type, NextLevel);
        var context = new ShopUpgradePurchaseWindowContext(Economy.GetShopUpgradeDefinition(type)!, level - 1);
        UnitorGame.WindowMgr!.OpenWindowOnRoot(WindowID.ShopUpgradePurchaseWindow, context, closed =>
        {
            if (closed.TryCastResult<bool>(out bool isBought) && isBought) Publish(new EventShopUpgradePurchase(type, level, 0, 0));
        });
    }

    int GetDurationInSeconds(int level) => (int)Economy.GetShopUpgradeLevelDefinition(Type, level).UpgradeDuration.TotalSeconds;

    static void Publish(AEventShopUpgradeAnalytics what)
    {
        UnitorGame.EventAggregator?.Trigger(what);
        UnitorGame.EventAggregator?.Trigger(new EventRefreshUpgrades());
    }
}
