namespace Game;

/// <summary>Tells what was earned while the player was away, and lets him choose how much of it he takes. It pays nothing itself.</summary>
public sealed class OfflineEarningsWindowController : WindowControllerExtended<OfflineEarningsContext>
{
    public required Button ClaimButton { get; init; }
    public required Button CloseButton { get; init; }
    public required VideoButton VideoRewardButton { get; init; }
    public required PurchaseWithDiamondsButton DiamondRewardButton { get; init; }

    /// <summary>Gives as much as the video, without one.</summary>
    public required Button TutorialClaimButton { get; init; }

    public required CurrencyDisplay EarningsAmountDisplay { get; init; }

    /// <summary>On its coin, which turns while it counts. Only the island's money has pictures of all its sides.</summary>
    public required SpriteSheet TurningCoin { get; init; }
    public required IReadOnlyList<CurrencyDisplay> MultipliedEarningsAmountDisplays { get; init; }
    public required CurrencyDisplay DiamondsAmountDisplay { get; init; }
    public required IReadOnlyList<ValueDisplay> MultiplierDisplays { get; init; }
    public required ValueDisplay DiamondsMultiplierText { get; init; }

    /// <summary>Whether amounts count up. Without it they are there from the start.</summary>
    public bool UseEase { get; init; } = true;

    /// <summary>How amounts and the bar of the time rise.</summary>
    public required Ease EaseCurve { get; init; }
    public float EaseDuration { get; init; } = 3;

    /// <summary>How long amounts take to rise; the bar takes <see cref="EaseDuration"/>.</summary>
    public float EaseDurationMultiplied { get; init; } = 5;

    /// <summary>How far an amount is swollen while it rises, from 0 to 1.</summary>
    public required Ease ScaleCurve { get; init; }

    /// <summary>Its size when it is swollen most.</summary>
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

    /// <summary>Counts up as soon as the window is seen.</summary>
    void DisplayCurrency(CurrencyDisplay display, CurrencyAmount amount)
    {
        display.SetCurrency(UseEase ? amount with { Value = 0 } : amount);
        if (UseEase) DoWhenShown(() => EaseCurrencyDisplayAmount(display, amount.Value, EaseDurationMultiplied));
    }

    /// <summary>Counts from what is shown now. Meanwhile the display is swollen.</summary>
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
