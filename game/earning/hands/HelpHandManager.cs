namespace Game;

public sealed record HelpHandConfig
{
    /// <summary>The seconds without a touch after which an animated hand shows a hint.</summary>
    [Within(0)] public float Interval { get; init; } = 2;

    /// <summary>Has no effect, because the game has no hint that suggests a prestige reset.</summary>
    [Within(0)] public float PrestigeCooldown { get; init; }
}

/// <summary>
/// Shows a useful tap or drag, such as a merge, to a player who hesitates. Any touch, and any change on the board, ends the hint.
/// </summary>
public sealed class HelpHandManager : AHandManager
{
    static readonly RemoteConfigField<HelpHandConfig> Settings = new("help_hand_config", new());

    /// <summary>The seconds without a touch after which an animated hand shows a hint.</summary>
    public static float IdleTimeBeforeShowHint => Settings.Value.Interval;
    public static float PrestigeHintCooldown => Settings.Value.PrestigeCooldown;

    protected override (int Loops, Action? OnFinished) Showing => (AHandController.Endless, null);

    protected override void Initialize()
    {
        Subscribe(SlotController.SignalOnContentChanged, OnContentChanged);
        Subscribe(GameMode.Economy.SignalOnPlayerLevelChanged, OnLevelChanged);
        InterruptAndDelay();
    }

    protected override void ResetState()
    {
        InterruptAndDelay();
        ForceHide = false;
    }

    protected override void OnShow() => InterruptAndDelay();

    protected override void OnHide() => InterruptAndDelay();

    /// <summary>
    /// Hides the hints while the hand of <see cref="AutoHandManager"/> plays for the player, and during tutorials that do not allow hints.
    /// </summary>
    public void UpdateForceHide() => ForceHide = GameMode.AutoHandManager.IsRunning || IsSuppressedByTutorial;

    static bool IsSuppressedByTutorial => AGame.Service<ITutorialsManager>() is ATutorialsManager tutorials
        && tutorials.TutorialInstance.OrNull() is AUnitorTutorialController { SuppressHelpHandManager: true };

    /// <summary>Lets the next hint appear without the usual delay.</summary>
    public void ShowNextMoveAtOnce() => NextCheckTime = Run.Clock.UnscaledNow;

    void OnContentChanged(SlotController slot) => InterruptAndDelay();

    void OnLevelChanged(int level, IReadOnlyDictionary<string, double> rewards) => InterruptAndDelay();

    public override void UpdateNextCheckTime() => NextCheckTime = Run.Clock.UnscaledNow + IdleTimeBeforeShowHint;

    protected override void OnFrame()
    {
        if (!IsVisible || !IsInitialized) return;
        if (Pointer.IsDown || SequencerTracks.IsPopUpOn) InterruptAndDelay();
        else if (GameMode.SlotManager.IsTransitionInProgress) HelpHand.CancelRunningSequence(); // the slots that the hand points at are moving
        else if (Run.Clock.UnscaledNow >= NextCheckTime && !HelpHand.IsRunning) TrySuggestAction();
    }

    public override bool TrySuggestAction()
    {
        var units = FindUnits();
        return TrySuggestSendBest(units) || TrySuggestUnlockSlot() || TrySuggestMerge(units) || TrySuggestReturnUnitForMerge()
            || TrySuggestSendToEarningArea(units) || TrySuggestInstantPurchaseUnit();
    }

    /// <summary>
    /// Suggests sending the best unit to the road, because most of the income is missing without it. Suggests nothing if the best unit can
    /// merge with another unit or a box on the board.
    /// </summary>
    bool TrySuggestSendBest(List<List<SlotController>> units)
    {
        int best = units.FindLastIndex(static slots => slots.Count > 0);
        return best >= 0 && units[best] is [var unit] && !IsOnTrack(unit) && UnitsAndBoxes[best].Count == 1 && TrySuggestSendToEarningArea(units);
    }
}
