/*
 * Starts tutorials one at a time by copying the template into the top UI layer and initializing
 * the copy with a step list, while subclasses provide the intro tutorial and the flag storage.
 */
namespace Game;

public abstract class ATutorialsManager : AServiceManager<ITutorialsManager>, ITutorialsManager
{
    /// <summary>The layer above all windows that plays a tutorial. Each tutorial gets a new copy, which is destroyed at its end.</summary>
    public required Template<ATutorialController> TutorialTemplate { get; init; }

    public ATutorialController? TutorialInstance { get; private set; }
    /// <summary>
    /// TutorialInstance is never reset here, so this relies on a destroyed copy comparing equal to
    /// null.
    /// </summary>
    public bool IsTutorialActive => TutorialInstance != null;
    public Signal TutorialInitialized { get; } = new();
    public Signal TutorialDeactivated { get; } = new();
    public abstract bool IsIntroTutorialReady { get; }

    public bool TryStartTutorialIfReady(ATutorialStepList stepList, Action? onFinished = null)
    {
        // On false, onFinished is dropped without being called.
        if (IsTutorialActive || !stepList.IsReadyToStart()) return false;
        TutorialInstance = TutorialTemplate.Copy(UnitorGame.WindowMgr!.TopUI, before: tutorial => tutorial.TutorialStepList = stepList);
        TutorialInstance.Initialize(onFinished);
        return true;
    }

    public abstract bool TryStartIntroTutorialIfReady();
    public abstract bool IsTutorialFlagCompleted(TutorialFlag flag);
    public abstract void SetTutorialFlagCompleted(TutorialFlag flag, bool completed);
}
