namespace Game;

public sealed record SpeedUpWindowContext(SpeedMultiplier SpeedEffect);

public sealed record SpeedUpWindowResult(bool SpeedUpActivated, bool IsNitro);

/// <summary>The tank of the turbo. A video or some diamonds fill it up a little.</summary>
public sealed class SpeedUpWindowController : FeatureWindowController<SpeedUpWindowContext>
{
    /// <summary>As its button says.</summary>
    const float FreeSeconds = 30;

    /// <summary>With less room nobody gets what he pays for.</summary>
    const float MinRoom = 30;

    SpeedUpDisplay _speedUpDisplay = null!;
    SpeedMultiplier? _speedEffect;
    bool _speedUpActivated;

    public required Button CloseButton { get; init; }
    public required VideoButton VideoButton { get; init; }
    public required PurchaseWithDiamondsButton PurchaseWithDiamondsButton { get; init; }

    /// <summary>Stands before the diamonds until the player has taken it.</summary>
    public required Button FreeButton { get; init; }
    public required Label SecPerActivationDisplay { get; init; }

    /// <summary>Each look has a gauge of its own.</summary>
    public required TemplateSwitcher SpeedUpDisplaySwitcher { get; init; }
    public required string TankIsFullTerm { get; init; }

    protected override void PrepareToOpenWindow(SpeedUpWindowContext context)
    {
        (_speedEffect, _speedUpActivated) = (context.SpeedEffect, false);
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
        bool isFull = SpeedMultiplier.MaxDuration - seconds < MinRoom;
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
