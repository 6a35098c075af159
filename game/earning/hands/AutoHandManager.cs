namespace Game;

/// <summary>A remote record resets what it leaves out to the values here, which are not those of a game without one.</summary>
public sealed record AutoMergeConfig
{
    public static readonly AutoMergeConfig BuiltIn = new() { SecFree = 20, SecVideo = 200, SecCooldown = 120 };

    [Within(1)] public float SecFree { get; init; } = 10;
    [Within(1)] public float SecVideo { get; init; } = 300;

    /// <summary>How long the hand rests after each run, in seconds.</summary>
    [Within(1)] public float SecCooldown { get; init; } = 60;
}

/// <summary>
/// Plays the board for the player while its time runs: the helping hand rests meanwhile, and the player's own press on the board wins.
/// Time in which the board is not seen does not count.
/// </summary>
public sealed class AutoHandManager : AHandManager
{
    /// <summary>From one move, or a search without result, to the next.</summary>
    public float DelayBetweenHints { get; init; } = 0.3f;

    const float DelayAfterBox = 0.5f;

    static readonly RemoteConfigField<AutoMergeConfig> Settings = new("auto_merge", AutoMergeConfig.BuiltIn);

    bool _isPlayerAtWork;
    double? _pausedSeconds;

    public static AutoMergeConfig Config => Settings;

    public required TimerController AutoHandTimer { get; init; }
    public required TimerController CooldownTimer { get; init; }

    public bool IsPaused => _pausedSeconds != null;

    /// <summary>It plays, and the helping hand rests.</summary>
    public bool IsRunning => AutoHandTimer.State == TimerState.Running && !IsPaused;
    bool IsCoolingDown => CooldownTimer.State == TimerState.Running;

    protected override (int Loops, Action? OnFinished) Showing => (1, UpdateNextCheckTime);

    protected override void Initialize()
    {
        Subscribe(AutoHandTimer.SignalOnTimerStateChange, OnRunChanged);
        Subscribe(SlotDragEvents.OnPlayersPress, GiveWay);
        Subscribe(GameMode.OnGameModeStartChanging, _ => ResetState()); // what it still finds would be shown by the next world
        UpdateNextCheckTime();
        UnpauseTimerIfPaused();
        TakeTurns();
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

    /// <summary>The rest of the run passes while the game is closed.</summary>
    protected override void OnQuit() => UnpauseTimerIfPaused();

    /// <summary>The timer itself goes on, so that a crash costs no more than the time until the next start.</summary>
    public void PauseTimerIfRunning()
    {
        if (IsRunning) _pausedSeconds = AutoHandTimer.GetRemainingTimeInSeconds();
    }

    public void UnpauseTimerIfPaused()
    {
        if (_pausedSeconds is not { } seconds) return;
        _pausedSeconds = null;
        AutoHandTimer.StartTimer(seconds);
    }

    /// <summary>Ends a cooldown. The first time ever there is something to play with.</summary>
    public void AddSeconds(float seconds)
    {
        float bonus = MathF.Round(GameMode.Economy.PrestigeAutoplayUpgrade);
        if (bonus >= 1) seconds += bonus;
        UnpauseTimerIfPaused(); // else the end of the pause would overwrite them
        CooldownTimer.RemoveExpiredTimer();
        if (IsRunning) AutoHandTimer.AddTime(seconds);
        else AutoHandTimer.StartTimer(seconds);
        if (!IsVisible) PauseTimerIfRunning();
        if (SaveData.AppData.HasEverActivatedAutoMerge) return;
        SaveData.AppData.HasEverActivatedAutoMerge = true;
        int level = GameMode.Economy.GetFreeUnitBoxLevel();
        while (GameMode.UnitBoxManager.SpawnBox(level, BoxQuality.Free) != null) { }
    }

    void OnRunChanged(TimerState state)
    {
        if (state == TimerState.Expired && !IsPaused && !IsCoolingDown) CooldownTimer.StartTimer(Config.SecCooldown);
        TakeTurns();
    }

    void TakeTurns()
    {
        GameMode.HelpHandManager.UpdateForceHide();
        if (!IsRunning) PutHandAway();
    }

    /// <summary>What it holds goes home.</summary>
    public void PutHandAway()
    {
        HelpHand.CancelRunningSequence();
        HelpHand.FadeOutImmediately();
    }

    void GiveWay()
    {
        _isPlayerAtWork = true;
        PutHandAway();
    }

    public override void UpdateNextCheckTime() => NextCheckTime = Run.Clock.UnscaledNow + DelayBetweenHints;

    protected override void OnFrame()
    {
        if (_isPlayerAtWork)
        {
            _isPlayerAtWork = Pointer.IsDown;
            UpdateNextCheckTime();
        }
        if (!IsVisible || !IsInitialized || !IsRunning || HelpHand.IsRunning || Run.Clock.UnscaledNow < NextCheckTime) return;
        if (MainScreenController.IsCovered) return; // the time away is still to be reckoned, by what drives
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

    /// <summary>Throws the weakest unit of a full board away, if the player can buy a better one.</summary>
    bool TryClearSlotIfClogged()
    {
        if (!GameMode.SlotManager.AreSlotsOccupied() || UnitsAndBoxes.FirstOrDefault(slots => slots.Count > 0) is not [.., var weakest])
            return false;
        double coins = Currency.Instance!.GetCurrency(GameMode.Economy.PrimaryCurrency);
        if (weakest.Content.OrNull() is not SlotUnitController unit || unit.Level >= GameMode.Economy.GetInstantBuyUnitLevel(coins)) return false;
        if (SceneObject.FindFirst<TrashBin>() is not { } bin) return false;
        if (IsOnTrack(weakest)) HelpHand.ShowTapGuide(weakest.Object, weakest.GetDragPivotWorldPos(), loops: 1, () => Throw(weakest, bin));
        else Throw(weakest, bin);
        return true;
    }

    void Throw(SlotController slot, TrashBin bin)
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
