using System.Collections;

namespace Game;

/// <summary>
/// Waits for a calm moment some time after the last interlude: all levels are celebrated, nothing else is announced or taught, and the
/// player sees what the lesson is about.
/// </summary>
public class UnitorTutorialStartTrigger : ATutorialStartTrigger
{
    const int CalmFrames = 2;

    Routine? _waiting;

    static bool IsCalm => Interruptions.IsPlayerFree
        && GameMode.CurrentIfReady is { Economy: var economy } && economy.LastPlayerLevelRewardedFor >= economy.GetPlayerLevel();

    /// <summary>Asked again at the calm moment: the player may have gone on by himself.</summary>
    protected virtual bool IsDue => true;

    /// <summary>Goes on while the trigger is switched off, but not longer than it exists.</summary>
    public override void TryStartTutorial()
    {
        _waiting?.Stop();
        _waiting = UnitorGame.Instance!.StartRoutine(StartWhenCalm());
    }

    IEnumerator StartWhenCalm()
    {
        for (int calm = 0; calm < CalmFrames;)
        {
            yield return null;
            if (IsVisible && IsCalm && Interruptions.MayBegin(TutorialPreset.AnalyticsID)) calm++;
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

/// <summary>At the first calm moment after its view is shown.</summary>
public sealed class TriggerTutorialWhenCalm : UnitorTutorialStartTrigger
{
    protected override void OnShow() => TryStartTutorial();
}

/// <summary>
/// Starts when something has happened. Whoever did not see it then, or left before the lesson, has it as soon as he sees the place
/// again.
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

/// <summary>When a quest is done, until it is claimed.</summary>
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

/// <summary>When a gate has opened.</summary>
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

/// <summary>When a board without a pair is full and the player could build a place. It counts itself, and comes for his first two at most.</summary>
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
        int built = NextSlotPlaceholder.CurrentSlotLevel;
        if (!slot.IsOccupied || TimesShown > 1 || built > 1 || TimesShown > built || !IsDue) return;
        TimesShown++;
        TryStartTutorial();
    }
}
