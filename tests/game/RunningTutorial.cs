/*
 * Answers tutorial queries with constants for tests: every attempt to start a tutorial is refused
 * without invoking onFinished, completed flags are discarded, and nothing here raises the two
 * signals.
 */
namespace Tests;

/// <summary>A fake tutorial manager that always reports a running tutorial.</summary>
sealed class RunningTutorial : ITutorialsManager
{
    public bool IsTutorialActive => true;
    public bool IsIntroTutorialReady => false;
    public Signal TutorialInitialized { get; } = new();
    public Signal TutorialDeactivated { get; } = new();

    public bool TryStartTutorialIfReady(ATutorialStepList stepList, Action? onFinished = null) => false;
    public bool TryStartIntroTutorialIfReady() => false;
    public bool IsTutorialFlagCompleted(TutorialFlag flag) => false;
    public void SetTutorialFlagCompleted(TutorialFlag flag, bool completed) { }
}
