/*
 * Plays one reward as a routine in the sequencer: it opens and fills the pop-up, waits for the
 * length of its clip, hides it and then calls the reward's callback. Pauses and time scale are
 * copied to the animator, so that the picture keeps step with the routine.
 */
using System.Collections;

namespace Game;

/// <summary>
/// Shows the pop-up of one reward. A click closes it early, unless it opens during a tutorial, which needs the player's clicks.
/// </summary>
public sealed class RewardNotificationSequenceAction(INotificationDisplay display, AEventRewardReceived reward) : ARoutineSequenceAction
{
    public override void Play()
    {
        base.Play();
        display.Animator.Speed = TimeScale;
    }

    public override void Pause()
    {
        base.Pause();
        display.Animator.Speed = 0;
    }

    protected override void OnTimeScaleChanged()
    {
        base.OnTimeScaleChanged();
        // The scale may change during a pause, and the animator must stay frozen then.
        display.Animator.Speed = IsPaused ? 0 : TimeScale;
    }

    protected override IEnumerator RoutineMethod()
    {
        // The signal reports only changes, so a suppression that began earlier must be checked
        // here.
        if (NotificationQueueManager.IsSuppressed) Pause();
        NotificationQueueManager.SignalOnSuppressedStateChanged.AddListener(SetPaused);
        try
        {
            display.Object.Active = true;
            display.Display(reward);
            bool isSkippable = AGame.Service<ITutorialsManager>() is not { IsTutorialActive: true };
            for (float elapsed = 0; elapsed < display.AnimationLength; elapsed += DeltaTime)
            {
                yield return null;
                // Elapsed is still 0 at the first check, so a click in that frame does not close
                // the pop-up.
                if (isSkippable && Pointer.WentDown && elapsed > 0) break;
            }
        }
        finally
        {
            // Runs even if the routine is disposed or throws, unlike the callback below.
            NotificationQueueManager.SignalOnSuppressedStateChanged.RemoveListener(SetPaused);
            if (display.Exists()) display.Object.Active = false;
        }
        reward.CallbackOnClaimed?.Invoke();
    }

    void SetPaused(bool paused)
    {
        if (paused) Pause();
        else Play();
    }
}
