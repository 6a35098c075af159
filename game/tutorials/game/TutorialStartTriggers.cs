using System.Collections;

namespace Game;

/// <summary>
/// Delays the start of a tutorial until this view is visible and nothing else, such as a pop-up or an advert, needs the player. Also waits
/// for some time after the last interruption.
/// </summary>
public class UnitorTutorialStartTrigger : ATutorialStartTrigger
{
    const int RequiredFreeFrames = 2;

    Routine? _waiting;

    static bool IsPlayerFree => Interruptions.IsPlayerFree
        && GameMode.CurrentIfReady is { Economy: var economy } && economy.LastPlayerLevelRewardedFor >= economy.GetPlayerLevel();

    /// <summary>
    /// Whether the tutorial is still needed. Checked right before it starts, which can be long after <see cref="TryStartTutorial"/> was
    /// called.
    /// </summary>
    protected virtual bool IsDue => true;

    /// <summary>
    /// Waits until this view is visible and nothing else, such as a pop-up or an advert, needs the player, and then starts the tutorial.
    /// The wait continues while this component is disabled, and ends when it is destroyed.
    /// </summary>
    public override void TryStartTutorial()
    {
        _waiting?.Stop();
        _waiting = UnitorGame.Instance!.StartRoutine(StartWhenPlayerIsFree());
    }

    IEnumerator StartWhenPlayerIsFree()
    {
        for (int freeFrames = 0; freeFrames < RequiredFreeFrames;)
        {
            yield return null;
            if (IsVisible && IsPlayerFree && Interruptions.MayBegin(TutorialPreset.AnalyticsID)) freeFrames++;
        }
        if (!IsDue || !TutorialPreset.IsReadyToStart()) yield break;
        Interruptions.Begin(TutorialPreset.AnalyticsID);
        base.TryStartTutorial();
    }

    protected override void OnDestroyed()
    {
        _waiting?.Stop();
        base.OnDestroyed();
    }
}

/// <summary>
/// Starts a tutorial after the screen or window with this component is shown, as soon as nothing else, such as a pop-up, needs the player.
/// </summary>
public sealed class TriggerTutorialWhenPlayerIsFree : UnitorTutorialStartTrigger
{
    protected override void OnShow() => TryStartTutorial();
}

/// <summary>
/// Starts a tutorial when something happens, such as an unlock. If this view is hidden, the tutorial waits until the view is shown again.
/// </summary>
public abstract class APendingTutorialTrigger : UnitorTutorialStartTrigger
{
    protected abstract bool HasHappened { get; }

    public void StartOrSetPending()
    {
        if (IsVisible) TryStartTutorial();
    }

    protected override void OnShow()
    {
        if (HasHappened) TryStartTutorial();
    }
}

/// <summary>Starts a tutorial when a quest is completed, or when this view is shown while a completed quest can still be claimed.</summary>
public sealed class TriggerTutorialOnQuestCompleted : APendingTutorialTrigger
{
    protected override bool HasHappened => GameMode.CurrentIfReady?.QuestsManager.OrNull()?.ActiveQuests.Any(static quest => quest.IsClaimable) == true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Subscribe(Event.Of<EventQuestCompleted>(), OnQuestCompleted);
    }

    void OnQuestCompleted(EventQuestCompleted e) => StartOrSetPending();
}

/// <summary>
/// Starts a tutorial when a feature is unlocked. If this view is hidden at that time, the tutorial starts when the view is shown.
/// </summary>
public sealed class TriggerTutorialOnUnlock : APendingTutorialTrigger
{
    public required HideUntilUnitDiscovered Unlocker { get; init; }

    protected override bool HasHappened => Unlocker.IsReadyToUnlock();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Subscribe(Unlocker.SignalFirstUnlock, StartOrSetPending);
    }
}

/// <summary>
/// Starts a tutorial about building slots when the board is full, nothing on it can merge and the player can afford a new slot. It triggers
/// at most twice, and only for the first two slots that the player builds.
/// </summary>
public sealed class SlotConstructionTutorialTrigger : UnitorTutorialStartTrigger
{
    public required NextSlotPlaceholderVisual NextSlotPlaceholder { get; init; }

    static int TimesShown
    {
        get => SaveData.AppData.NumTimesSlotUnlockTutorialShown;
        set => SaveData.AppData.NumTimesSlotUnlockTutorialShown = value;
    }

    protected override bool IsDue =>
        NextSlotPlaceholder.CurrentState == SlotConstructionState.NewSlotAvailable && NextSlotPlaceholder.IsAffordable
        && GameMode.CurrentIfReady!.SlotContentManager.IsSlotsJammed;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Subscribe(SlotController.SignalOnContentChanged, OnSlotContentChanged);
    }

    void OnSlotContentChanged(SlotController slot)
    {
        int builtSlots = NextSlotPlaceholder.CurrentSlotLevel;
        if (!slot.IsOccupied || TimesShown > 1 || builtSlots > 1 || TimesShown > builtSlots || !IsDue) return;
        TimesShown++;
        TryStartTutorial();
    }
}
