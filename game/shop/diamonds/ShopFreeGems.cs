namespace Game;

public sealed record ShopFreeGemsConfig
{
    [Within(0)] public int Amount { get; init; } = 3;
    [Within(0)] public float IntervalHrs { get; init; } = 8;

    /// <summary>From this unit on the game tells of them, where no table says so.</summary>
    public int MinUnitLvl { get; init; } = 9;

    /// <summary>For a video they are that many times as much; below 2 there is no video.</summary>
    public int Multiplier { get; init; }
}

/// <summary>A few diamonds for nothing, every few hours.</summary>
public sealed class ShopFreeGems : AViewBehaviour
{
    public const string TimerID = "shop_free_gems";

    internal static readonly RemoteConfigField<ShopFreeGemsConfig> Config = new(TimerID, new());

    public required CurrencyDisplay AmountDisplay { get; init; }

    /// <summary>Follows the timer of that id.</summary>
    public required TimerControllerInWindow TimerController { get; init; }
    public required Button ClaimButton { get; init; }

    /// <summary>Stands in its place until there are new ones, and says so.</summary>
    public required Button FakeClaimButton { get; init; }

    /// <summary>They turn while there are some to fetch.</summary>
    public required TurningStones Stones { get; init; }
    public required MultiplyRewardPreset MultiplyReward { get; init; }

    static CurrencyAmount Amount => new(CurrencyID.Diamonds,
        Config.Value.Amount + Math.Round(GameMode.Current?.Economy.PrestigeFreeDiamondsBonusAmountUpgrade ?? 0));

    protected override void OnShow()
    {
        Subscribe(TimerController.SignalOnTimerStateChange, UpdateState);
        ClaimButton.Clicked += OnClaimClicked;
        FakeClaimButton.Clicked += OnFakeClaimClicked;
        UpdateState(TimerController.State);
    }

    protected override void OnHide()
    {
        ClaimButton.Clicked -= OnClaimClicked;
        FakeClaimButton.Clicked -= OnFakeClaimClicked;
    }

    void UpdateState(TimerState state)
    {
        AmountDisplay.SetCurrency(Amount);
        bool hasToWait = state == TimerState.Running;
        ClaimButton.Object.Active = !hasToWait;
        FakeClaimButton.Object.Active = Stones.IsResting = hasToWait;
    }

    void OnClaimClicked()
    {
        if (TimerController.State == TimerState.Running) return;
        var amount = Amount;
        int multiplier = Config.Value.Multiplier;
        if (multiplier < 2) Claim(amount, adWatched: null);
        else (MultiplyReward with { Multiplier = multiplier }).Offer(amount, times => Claim(times * amount, adWatched: times > 1),
            () => UnitorGame.EventAggregator?.Trigger(new EventFreeGemsClaimResult(0, null, IsCancel: true)));
    }

    void Claim(CurrencyAmount amount, bool? adWatched)
    {
        Currency.Instance!.AddCurrency(amount, ClaimButton.Object.Position, save: true);
        TimerController.StartTimer(Config.Value.IntervalHrs * 3600d);
        UnitorGame.EventAggregator?.Trigger(new EventFreeGemsClaimResult(amount.Value, adWatched, IsCancel: false));
    }

    void OnFakeClaimClicked() =>
        HintMessagesManager.SpawnMessage(HintMessagesManager.TryAgainLaterTerm, HintMessagesManager.ColorNegative, FakeClaimButton.Object);
}
