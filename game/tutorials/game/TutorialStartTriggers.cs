using System.Collections;
using Framework.Ui.Sequencer;
using Game.Meta.Quests;
using Game.Model.Gates;
using Game.Model.Modes;
using Game.Model.Root;
using Game.Model.Screens;
using Game.Tutorials.Engine;

namespace Game.Tutorials.Game;

/// <summary>
/// Waits for a calm moment: all levels are celebrated, nothing else is announced or taught, and the player sees what the lesson is
/// about.
/// </summary>
public class UnitorTutorialStartTrigger : ATutorialStartTrigger
{
    const int CalmFrames = 2;

    Routine? _waiting;

    /// <summary>A press that has begun belongs to what lies there now.</summary>
    static bool IsCalm => !Pointer.IsDown && !MainScreenController.IsCovered
        && GameMode.InPlay is { Economy: var economy } && economy.LastPlayerLevelRewardedFor >= economy.GetPlayerLevel()
        && AGame.Service<ISequencer>() is not { IsPlaying: true } && AGame.Service<ITutorialsManager>() is not { IsTutorialActive: true };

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
            if (IsVisible && IsCalm) calm++;
        }
        base.TryStartTutorial();
    }

    protected override void OnDestroyed()
    {
        _waiting?.Stop();
        base.OnDestroyed();
    }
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
    protected override bool HasHappened => GameMode.InPlay?.QuestsManager.OrNone()?.ActiveQuests.Any(static quest => quest.IsClaimable) == true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UnitorGame.EventAggregator?.Register<EventQuestCompleted>(OnQuestCompleted);
    }

    protected override void OnDisabled()
    {
        UnitorGame.EventAggregator?.Unregister<EventQuestCompleted>(OnQuestCompleted);
        base.OnDisabled();
    }

    void OnQuestCompleted(EventQuestCompleted e) => StartOrSetPending();
}

/// <summary>When a gate has opened.</summary>
public sealed class TriggerTutorialOnUnlock : APendingTutorialTrigger
{
    public required HideUntilUnitDiscovered Unlocker { private get; init; }

    protected override bool HasHappened => Unlocker.IsReadyToUnlock();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Unlocker.SignalFirstUnlock.AddListener(StartOrSetPending);
    }

    protected override void OnDisabled()
    {
        Unlocker.SignalFirstUnlock.RemoveListener(StartOrSetPending);
        base.OnDisabled();
    }
}
