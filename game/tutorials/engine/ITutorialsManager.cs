namespace Game;

/// <summary>Leads the player through what is new to him, one lesson at a time.</summary>
[OnComponents]
public interface ITutorialsManager
{
    /// <returns>False when the lesson is not due, or when another one is on.</returns>
    bool TryStartTutorialIfReady(ATutorialStepList stepList, Action? onFinished = null);

    bool IsTutorialFlagCompleted(TutorialFlag flag);
    void SetTutorialFlagCompleted(TutorialFlag flag, bool completed);

    /// <summary>Some lesson has the player's attention.</summary>
    bool IsTutorialActive { get; }

    /// <summary>Its first step has begun.</summary>
    Signal TutorialInitialized { get; }

    /// <summary>It is over, however it has ended.</summary>
    Signal TutorialDeactivated { get; }

    /// <summary>The player's first minutes are still to come.</summary>
    bool IsIntroTutorialReady { get; }
    bool TryStartIntroTutorialIfReady();
}
