namespace Game;

public sealed record ShopFreeGemsConfig
{
    [Within(0)] public int Amount { get; init; } = 3;
    [Within(0)] public float IntervalHrs { get; init; } = 8;

    /// <summary>
    /// The unit level from which the main game mode announces free diamonds. Only used if there is no table of
    /// <see cref="FeatureUnlockLevels"/>.
    /// </summary>
    public int MinUnitLvl { get; init; } = 9;

    /// <summary>The factor by which a video multiplies the free diamonds. Below 2, no video is offered.</summary>
    public int Multiplier { get; init; }
}

/// <summary>Gives the player a few free diamonds every few hours.</summary>
public sealed class ShopFreeGems : AViewBehaviour
{
    public const string TimerID = "shop_free_gems";

    internal static readonly RemoteConfigField<ShopFreeGemsConfig> Config = new(TimerID, new());

    public required CurrencyDisplay AmountDisplay { get; init; }

    /// <summary>Controls the timer with the id <see cref="TimerID"/>, which runs until the player can claim free diamonds again.</summary>
    public required TimerControllerInWindow TimerController { get; init; }
    public required Button ClaimButton { get; init; }

    /// <summary>
    /// Replaces <see cref="ClaimButton"/> while there are no free diamonds. A click only shows a message to try again later.
    /// </summary>
    public required Button FakeClaimButton { get; init; }

    /// <summary>The gemstones in the picture of the free diamonds. They turn while the player can claim free diamonds.</summary>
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
