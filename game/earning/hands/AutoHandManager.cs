namespace Game;

/// <summary>
/// The settings of the animated hand that can play for the player. If remote settings leave out a value, the default of that property
/// applies, not <see cref="BuiltIn"/>.
/// </summary>
public sealed record AutoMergeConfig
{
    public static readonly AutoMergeConfig BuiltIn = new() { SecFree = 20, SecVideo = 200, SecCooldown = 120 };

    [Within(1)] public float SecFree { get; init; } = 10;
    [Within(1)] public float SecVideo { get; init; } = 300;

    /// <summary>The waiting time, in seconds, before the player can start auto-merge for free again.</summary>
    [Within(1)] public float SecCooldown { get; init; } = 60;
}

/// <summary>
/// Lets an animated hand play for the player until a timer ends. No hints are shown during that time. The hand pauses while the player
/// presses a slot, and its timer pauses while the board is hidden.
/// </summary>
public sealed class AutoHandManager : AHandManager
{
    /// <summary>
    /// The seconds until the animated hand looks for its next tap or drag. After opening a box, <see cref="DelayAfterBox"/> applies.
    /// </summary>
    public float DelayBetweenHints { get; init; } = 0.3f;

    const float DelayAfterBox = 0.5f;

    static readonly RemoteConfigField<AutoMergeConfig> Settings = new("auto_merge", AutoMergeConfig.BuiltIn);

    bool _isPlayerPressing;
    double? _secondsLeftAtPause;

    public static AutoMergeConfig Config => Settings;

    public required TimerController AutoHandTimer { get; init; }
    public required TimerController CooldownTimer { get; init; }

    public bool IsPaused => _secondsLeftAtPause != null;

    /// <summary>Whether the animated hand is playing for the player. No hints are shown during that time.</summary>
    public bool IsRunning => AutoHandTimer.State == TimerState.Running && !IsPaused;
    bool IsCoolingDown => CooldownTimer.State == TimerState.Running;

    protected override (int Loops, Action? OnFinished) Showing => (1, UpdateNextCheckTime);

    protected override void Initialize()
    {
        Subscribe(AutoHandTimer.SignalOnTimerStateChange, OnAutoHandTimerStateChanged);
        Subscribe(SlotDragEvents.OnPlayersPress, OnPlayerPressed);
        Subscribe(GameMode.OnGameModeStartChanging, _ => ResetState()); // the animated hand must not tap or drag anything while the game mode changes
        UpdateNextCheckTime();
        UnpauseTimerIfPaused();
        UpdateHands();
    }

    protected override void ResetState()
    {
        PauseTimerIfRunning();
        PutHandAway();
    }

    protected override void OnShow() => UnpauseTimerIfPaused();

    protected override void OnHide()
    {
        PauseTimerIfRunning();
        PutHandAway();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) PauseTimerIfRunning();
        else if (IsVisible) UnpauseTimerIfPaused();
    }

    /// <summary>Ends a pause of <see cref="AutoHandTimer"/>, so that the remaining time runs on while the game is closed.</summary>
    protected override void OnQuit() => UnpauseTimerIfPaused();

    /// <summary>
    /// Stores how long <see cref="AutoHandTimer"/> still has to run, so that it can be restarted with this time after the pause.
    /// </summary>
    public void PauseTimerIfRunning()
    {
        // the timer runs on, so that its end is still saved if the game crashes now
        if (IsRunning) _secondsLeftAtPause = AutoHandTimer.GetRemainingTimeInSeconds();
    }

    public void UnpauseTimerIfPaused()
    {
        if (_secondsLeftAtPause is not { } seconds) return;
        _secondsLeftAtPause = null;
        AutoHandTimer.StartTimer(seconds);
    }

    /// <summary>
    /// Lets the animated hand play for this many more seconds, plus the bonus from a prestige upgrade. Also ends the waiting time for the
    /// next free use of the hand. At the very first use, the board is filled with boxes, so that the hand has something to do.
    /// </summary>
    public void AddSeconds(float seconds)
    {
        float bonus = MathF.Round(GameMode.Economy.PrestigeAutoplayUpgrade);
        if (bonus >= 1) seconds += bonus;
        UnpauseTimerIfPaused(); // otherwise the end of the pause would overwrite the added time
        CooldownTimer.RemoveExpiredTimer();
        if (IsRunning) AutoHandTimer.AddTime(seconds);
        else AutoHandTimer.StartTimer(seconds);
        if (!IsVisible) PauseTimerIfRunning();
        if (SaveData.AppData.HasEverActivatedAutoMerge) return;
        SaveData.AppData.HasEverActivatedAutoMerge = true;
        int level = GameMode.Economy.GetFreeUnitBoxLevel();
        while (GameMode.UnitBoxManager.SpawnBox(level, BoxQuality.Free) != null) { }
    }

    void OnAutoHandTimerStateChanged(TimerState state)
    {
        if (state == TimerState.Expired && !IsPaused && !IsCoolingDown) CooldownTimer.StartTimer(Config.SecCooldown);
        UpdateHands();
    }

    void UpdateHands()
    {
        GameMode.HelpHandManager.UpdateForceHide();
        if (!IsRunning) PutHandAway();
    }

    /// <summary>Stops and hides the animated hand. An item that it drags returns to its slot.</summary>
    public void PutHandAway()
    {
        HelpHand.CancelRunningSequence();
        HelpHand.FadeOutImmediately();
    }

    void OnPlayerPressed()
    {
        _isPlayerPressing = true;
        PutHandAway();
    }

    public override void UpdateNextCheckTime() => NextCheckTime = Run.Clock.UnscaledNow + DelayBetweenHints;

    protected override void OnFrame()
    {
        if (_isPlayerPressing)
        {
            _isPlayerPressing = Pointer.IsDown;
            UpdateNextCheckTime();
        }
        if (!IsVisible || !IsInitialized || !IsRunning || HelpHand.IsRunning || Run.Clock.UnscaledNow < NextCheckTime) return;
        if (MainScreenController.IsCovered) return; // otherwise, a merge behind the loading screen could change offline earnings that are not calculated yet
        if (TrySuggestAction()) return;
        HelpHand.FadeOutImmediately();
        UpdateNextCheckTime();
    }

    public override bool TrySuggestAction()
    {
        if (GameMode.SlotManager.IsTransitionInProgress) return false;
        var units = FindUnits();
        return TrySuggestOpenBox(() => NextCheckTime = Run.Clock.UnscaledNow + DelayAfterBox) || TrySuggestMerge(units)
            || TrySuggestReturnUnitForMerge() || TrySuggestSendToEarningArea(units) || TryClearSlotIfClogged();
    }

    /// <summary>
    /// Lets the animated hand drag the weakest unit of a full board to the trash bin if the instant-buy button offers a better one.
    /// </summary>
    bool TryClearSlotIfClogged()
    {
        if (!GameMode.SlotManager.AreSlotsOccupied() || UnitsAndBoxes.FirstOrDefault(slots => slots.Count > 0) is not [.., var weakest])
            return false;
        double coins = Currency.Instance!.GetCurrency(GameMode.Economy.PrimaryCurrency);
        if (weakest.Content.OrNull() is not SlotUnitController unit || unit.Level >= GameMode.Economy.GetInstantBuyUnitLevel(coins)) return false;
        if (SceneObject.FindFirst<TrashBin>() is not { } bin) return false;
        if (IsOnTrack(weakest)) HelpHand.ShowTapGuide(weakest.Object, weakest.GetDragPivotWorldPos(), loops: 1, () => DragToBin(weakest, bin));
        else DragToBin(weakest, bin);
        return true;
    }

    void DragToBin(SlotController slot, TrashBin bin)
    {
        var hand = (AutoHandController)HelpHand;
        hand.SuppressButtonSwitching = false;
        hand.ShowDragGuide(slot.Object, bin.Object.Position, loops: 1, onto: bin.Object, onFinished: () =>
        {
            hand.SuppressButtonSwitching = true;
            UpdateNextCheckTime();
        });
    }
}
