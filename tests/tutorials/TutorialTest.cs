/*
 * Gives tutorial tests small adapters that turn lambdas into conditions, actions and object
 * references, along with shortcuts to the tutorial objects of the running game. The shortcuts look
 * their object up on each access, so they still work after a test replaces the tutorials manager,
 * but they need a started game.
 */
namespace Tests;

/// <summary>The base class of tests that play tutorials in the complete game.</summary>
public abstract class TutorialTest : WholeGameTest
{
    protected sealed class When(Func<bool> holds) : ICondition
    {
        public bool Evaluate() => holds();
    }

    protected sealed class Do(Action action) : ATutorialAction
    {
        public override void Execute() => action();
    }

    /// <summary>
    /// The function runs at each GetValue, so a target may appear, change or become null while a
    /// step is running.
    /// </summary>
    protected sealed class Find(Func<SceneObject?> find) : ATutorialSceneObjectReference
    {
        public override SceneObject? GetValue() => find();
    }

    protected static ITutorialsManager Tutorials => AGame.Service<ITutorialsManager>()!;

    /// <summary>
    /// Usable only while a tutorial instance exists; otherwise this is null despite the exclamation
    /// mark.
    /// </summary>
    protected static IntroTutorial Tutorial => (IntroTutorial)((ATutorialsManager)Tutorials).TutorialInstance!;

    protected static SceneObject BuyButton => Mode.UnitInstantBuyController!.Button.Object;

    protected static bool Play(params UnitorTutorialStep[] steps) =>
        Tutorials.TryStartTutorialIfReady(new UnitorTutorialStepList { Steps = steps });

    /// <returns>False if there is no pop-up, new-car window or reward window to close.</returns>
    protected bool CloseWindow()
    {
        Advance(0.1);
        if (TapInterruptionAway()) return true;
        var window = UnitorGame.WindowMgr!.WindowDetailInFocus;
        if (window is not { WindowController: NewUnitDiscoveredWindowController or ClaimCurrencyWindowController }) return false;
        // A window that is still opening or already closing is not tapped, but the result is true
        // all the same, so a caller that repeats the call gives it time to settle.
        if (window.State == WindowState.Opened) Tap(window.RootSceneObject.GetInChildren<Button>()!);
        return true;
    }
}
