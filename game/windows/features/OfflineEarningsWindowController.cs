namespace Game;

/// <summary>
/// Shows what was earned while the player was away, and offers to multiply the earnings for a video or diamonds. The window does not pay
/// the earnings: its caller does, according to the result.
/// </summary>
public sealed class OfflineEarningsWindowController : WindowControllerExtended<OfflineEarningsContext>
{
    public required Button ClaimButton { get; init; }
    public required Button CloseButton { get; init; }
    public required VideoButton VideoRewardButton { get; init; }
    public required PurchaseWithDiamondsButton DiamondRewardButton { get; init; }

    /// <summary>Replaces the video button during a tutorial, and gives the same amount without a video.</summary>
    public required Button TutorialClaimButton { get; init; }

    public required CurrencyDisplay EarningsAmountDisplay { get; init; }

    /// <summary>
    /// Turns the coin next to the amount while the amount counts up. Only used in the main game mode, because the sprites show the coin of
    /// that mode.
    /// </summary>
    public required SpriteSheet TurningCoin { get; init; }
    public required IReadOnlyList<CurrencyDisplay> MultipliedEarningsAmountDisplays { get; init; }
    public required CurrencyDisplay DiamondsAmountDisplay { get; init; }
    public required IReadOnlyList<ValueDisplay> MultiplierDisplays { get; init; }
    public required ValueDisplay DiamondsMultiplierText { get; init; }

    /// <summary>Whether the earnings in the window count up from 0. Otherwise, their full amounts are shown from the start.</summary>
    public bool UseEase { get; init; } = true;

    /// <summary>The easing with which the earnings count up. The bar that shows how long the player was away uses it, too.</summary>
    public required Ease EaseCurve { get; init; }
    public float EaseDuration { get; init; } = 3;

    /// <summary>
    /// The seconds in which the earnings count up. <see cref="EaseDuration"/> applies to the bar that shows how long the player was away.
    /// </summary>
    public float EaseDurationMultiplied { get; init; } = 5;

    /// <summary>How much an amount is enlarged while it counts up: from 0 for its normal size to 1 for <see cref="ScaleFactor"/>.</summary>
    public required Ease ScaleCurve { get; init; }

    /// <summary>The largest scale of an amount while it counts up.</summary>
    public float ScaleFactor { get; init; } = 1.1f;

    protected override void OnCreated()
    {
        base.OnCreated();
        ClaimButton.Clicked += ClaimBaseValue;
        CloseButton.Clicked += ClaimBaseValue;
        VideoRewardButton.SignalVideoWatched.AddListener(OnVideoCompleted);
        DiamondRewardButton.SignalOnPurchaseSuccess.AddListener(OnBoughtWithDiamonds);
        TutorialClaimButton.Clicked += OnTutorialClaimClicked;
    }

    protected override void PrepareToOpenWindow(OfflineEarningsContext context)
    {
        if (context.AllowInterstitialOnClose is { } allowed) SuppressInterstitialsOnClose = !allowed;
        DiamondRewardButton.DiamondCost = OfflineEarnings.DiamondCost;
        foreach (var text in MultiplierDisplays) text.UpdateAmountText(OfflineEarnings.VideoMultiplier);
        DiamondsMultiplierText.UpdateAmountText(OfflineEarnings.DiamondMultiplier);
        TurningCoin.Enabled = false;
        DisplayCurrency(EarningsAmountDisplay, context.Amount);
        if (context.GameMode.IsMainGameMode) DoWhenShown(() => TurningCoin.Enabled = true);
        foreach (var display in MultipliedEarningsAmountDisplays) DisplayCurrency(display, OfflineEarnings.VideoMultiplier * context.Amount);
        DisplayCurrency(DiamondsAmountDisplay, OfflineEarnings.DiamondMultiplier * context.Amount);
        Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.CashRegister);
    }

    /// <summary>Shows an amount. If <see cref="UseEase"/> is set, the amount counts up from 0 as soon as the window is visible.</summary>
    void DisplayCurrency(CurrencyDisplay display, CurrencyAmount amount)
    {
        display.SetCurrency(UseEase ? amount with { Value = 0 } : amount);
        if (UseEase) DoWhenShown(() => EaseCurrencyDisplayAmount(display, amount.Value, EaseDurationMultiplied));
    }

    /// <summary>Lets a display count from its current amount to another one. The display is enlarged during the animation.</summary>
    public Tween EaseCurrencyDisplayAmount(CurrencyDisplay display, double amount, float seconds)
    {
        double start = display.Amount;
        return Tween.To(() => 0, Show, 1, seconds).WithTarget(display).WithEase(Eases.Linear);

        void Show(float time)
        {
            display.SetCurrency(start + EaseCurve(time) * (amount - start));
            display.Object.LocalScale = new(1 + (ScaleFactor - 1) * ScaleCurve(time));
        }
    }

    void ClaimBaseValue()
    {
        CloseWindow(OfflineEarningsResult.ClaimedBaseValue);
        UnitorGame.EventAggregator?.Trigger(new EventOfflineEarningsDeclined());
    }

    void OnVideoCompleted() => CloseWindow(OfflineEarningsResult.DoubledForVideo);

    void OnBoughtWithDiamonds() => CloseWindow(OfflineEarningsResult.TripledForDiamonds);

    void OnTutorialClaimClicked()
    {
        InterstitialDisplayManager.Postpone();
        CloseWindow(OfflineEarningsResult.TutorialClaim);
    }
}
