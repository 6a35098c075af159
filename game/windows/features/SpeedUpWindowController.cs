namespace Game;

public sealed record SpeedUpWindowContext(SpeedMultiplier SpeedEffect);

public sealed record SpeedUpWindowResult(bool SpeedUpActivated, bool IsNitro);

/// <summary>Shows how much turbo time is left, and offers more for a video or diamonds.</summary>
public sealed class SpeedUpWindowController : FeatureWindowController<SpeedUpWindowContext>
{
    /// <summary>The turbo time that the free button gives. The text of the button names the same time.</summary>
    const float FreeSeconds = 30;

    /// <summary>
    /// More turbo time is offered only if the remaining time is at least this many seconds below its maximum. Otherwise, the player would
    /// pay for only a few seconds.
    /// </summary>
    const float MinSecondsToAdd = 30;

    SpeedUpDisplay _speedUpDisplay = null!;
    SpeedMultiplier? _speedEffect;
    bool _speedUpActivated;

    public required Button CloseButton { get; init; }
    public required VideoButton VideoButton { get; init; }
    public required PurchaseWithDiamondsButton PurchaseWithDiamondsButton { get; init; }

    /// <summary>Gives turbo time for free, but only once. Until then, it replaces the button that sells turbo time for diamonds.</summary>
    public required Button FreeButton { get; init; }
    public required Label SecPerActivationDisplay { get; init; }

    /// <summary>Contains the turbo gauge of the current skin.</summary>
    public required TemplateSwitcher SpeedUpDisplaySwitcher { get; init; }
    public required string TankIsFullTerm { get; init; }

    protected override void PrepareToOpenWindow(SpeedUpWindowContext context)
    {
        _speedEffect = context.SpeedEffect;
        _speedUpActivated = false;
        _speedUpDisplay = SpeedUpDisplaySwitcher.SetCurrentInstance<SpeedUpDisplay>(GameMode.Current!.GameModeSkin.SpeedUpDisplayTemplate)!;
        _speedUpDisplay.Prepare(_speedEffect);
        SecPerActivationDisplay.Text = "+" + DateTimeHelper.TimeToIntervalDigital(SpeedMultiplier.SecondsPerActivation);
        OfferFree(!SaveData.AppData.HasTakenFreeTurbo);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked += CloseWithResult;
        FreeButton.Clicked += FirstTimeFreeActivation;
        VideoButton.SignalVideoWatched.AddListener(OnVideoWatched);
        PurchaseWithDiamondsButton.SignalOnPurchaseSuccess.AddListener(OnBoughtWithDiamonds);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Subscribe(_speedEffect!.SignalOnTimeChange, UpdateTimeDisplay);
        UpdateTimeDisplay(_speedEffect!.GetRemainingTimeInSeconds());
    }

    public override void HandleBackKeyPress() => CloseWithResult();

    void CloseWithResult() => CloseWindow(new SpeedUpWindowResult(_speedUpActivated, _speedUpDisplay.NitroActive));

    void OfferFree(bool isOffered) =>
        (FreeButton.Object.Active, PurchaseWithDiamondsButton.Object.Active) = (isOffered, !isOffered);

    void FirstTimeFreeActivation()
    {
        if (VideoButton.IsDisabledWithMessage)
        {
            HintMessagesManager.SpawnMessage(TankIsFullTerm, HintMessagesManager.ColorNegative, FreeButton.Object);
            return;
        }
        SaveData.AppData.HasTakenFreeTurbo = true;
        OfferFree(false);
        Activate(FreeSeconds, adWatched: null, gemsSpent: 0);
    }

    void OnVideoWatched() => Activate(SpeedMultiplier.SecondsPerActivation, adWatched: true, gemsSpent: 0);

    void OnBoughtWithDiamonds() =>
        Activate(SpeedMultiplier.SecondsPerActivation, adWatched: false, PurchaseWithDiamondsButton.DiamondCost);

    void Activate(float seconds, bool? adWatched, double gemsSpent)
    {
        _speedEffect!.AddTimeOrStart(seconds);
        UpdateTimeDisplay(_speedEffect.GetRemainingTimeInSeconds());
        _speedUpActivated = true;
        UnitorGame.EventAggregator?.Trigger(new EventSpeedUpActivated(adWatched, gemsSpent, seconds, _speedEffect.MultiplierValue));
    }

    void UpdateTimeDisplay(double seconds)
    {
        _speedUpDisplay.UpdateTimeDisplay(seconds);
        bool isFull = SpeedMultiplier.MaxDuration - seconds < MinSecondsToAdd;
        if (isFull == VideoButton.IsDisabledWithMessage) return;
        FreeButton.Dim(isFull);
        if (isFull)
        {
            VideoButton.SuppressWithMessage(TankIsFullTerm);
            PurchaseWithDiamondsButton.DisableWithMessage(TankIsFullTerm);
        }
        else
        {
            VideoButton.ResetSuppression();
            PurchaseWithDiamondsButton.ReEnable();
        }
    }
}
