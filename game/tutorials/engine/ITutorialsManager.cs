namespace Game;

/// <summary>Runs the tutorials, one at a time, and remembers which of them the player has completed.</summary>
[OnComponents]
public interface ITutorialsManager
{
    /// <returns>False if another tutorial is running, or if the start conditions are not met.</returns>
    bool TryStartTutorialIfReady(ATutorialStepList stepList, Action? onFinished = null);

    bool IsTutorialFlagCompleted(TutorialFlag flag);
    void SetTutorialFlagCompleted(TutorialFlag flag, bool completed);

    bool IsTutorialActive { get; }

    /// <summary>Dispatched when the first step of a tutorial has begun.</summary>
    Signal TutorialInitialized { get; }

    /// <summary>Dispatched when a tutorial has ended, whether completed or not.</summary>
    Signal TutorialDeactivated { get; }

    /// <summary>
    /// Whether the start conditions of the intro tutorial, which teaches a new player the first moves, are met. Does not check whether a
    /// tutorial is already running.
    /// </summary>
    bool IsIntroTutorialReady { get; }
    bool TryStartIntroTutorialIfReady();
}
