namespace Game;

public sealed record HelpHandConfig
{
    /// <summary>After so many seconds without a touch the hand helps.</summary>
    [Within(0)] public float Interval { get; init; } = 2;

    /// <summary>Read, and without effect: the hand never points at a new beginning.</summary>
    [Within(0)] public float PrestigeCooldown { get; init; }
}

/// <summary>Shows the next move to a player who hesitates. Any touch, and whatever changes on the board, ends the hint.</summary>
public sealed class HelpHandManager : AHandManager
{
    static readonly RemoteConfigField<HelpHandConfig> Settings = new("help_hand_config", new());

    /// <summary>Without a touch, in seconds.</summary>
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

    /// <summary>One hand at a time: the one that plays, that of a lesson, or this one.</summary>
    public void UpdateForceHide() => ForceHide = GameMode.AutoHandManager.IsRunning || IsSuppressedByLesson;

    static bool IsSuppressedByLesson => AGame.Service<ITutorialsManager>() is ATutorialsManager lessons
        && lessons.TutorialInstance.OrNull() is AUnitorTutorialController { SuppressHelpHandManager: true };

    /// <summary>For a change that the player may not understand.</summary>
    public void ShowNextMoveAtOnce() => NextCheckTime = Run.Clock.UnscaledNow;

    void OnContentChanged(SlotController slot) => InterruptAndDelay();

    void OnLevelChanged(int level, IReadOnlyDictionary<string, double> rewards) => InterruptAndDelay();

    public override void UpdateNextCheckTime() => NextCheckTime = Run.Clock.UnscaledNow + IdleTimeBeforeShowHint;

    protected override void OnFrame()
    {
        if (!IsVisible || !IsInitialized) return;
        if (Pointer.IsDown || SequencerTracks.IsPopUpOn) InterruptAndDelay();
        else if (GameMode.SlotManager.IsTransitionInProgress) HelpHand.CancelRunningSequence(); // what it points at glides away
        else if (Run.Clock.UnscaledNow >= NextCheckTime && !HelpHand.IsRunning) TrySuggestAction();
    }

    public override bool TrySuggestAction()
    {
        var units = FindUnits();
        return TrySuggestSendBest(units) || TrySuggestUnlockSlot() || TrySuggestMerge(units) || TrySuggestReturnUnitForMerge()
            || TrySuggestSendToEarningArea(units) || TrySuggestInstantPurchaseUnit();
    }

    /// <summary>While it waits, most of the income is missing. One with a twin in a box waits for that.</summary>
    bool TrySuggestSendBest(List<List<SlotController>> units)
    {
        int best = units.FindLastIndex(static slots => slots.Count > 0);
        return best >= 0 && units[best] is [var unit] && !IsOnTrack(unit) && UnitsAndBoxes[best].Count == 1 && TrySuggestSendToEarningArea(units);
    }
}
