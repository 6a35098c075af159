using System.Collections;

namespace Framework;

/// <summary>Controls a change from one screen to another, and contains the steps that all changes have in common.</summary>
public abstract class AScreenChangeController(ScreenManager manager)
{
    public ScreenManager ScreenManager => manager;

    /// <summary>
    /// The screen that is being left. Null on the first change, and as soon as the old screen is being reloaded or disposed of.
    /// </summary>
    public ScreenDetail? OldScreen { get; private set; }
    public ScreenDetail? NewScreen { get; private set; }
    public string? NextScreenName { get; private set; }

    /// <summary>Whether to unload the old screen before the new one is loaded.</summary>
    public bool WaitForUnloadBeforeLoad { get; set; }
    public bool LoadedOk { get; protected set; }

    /// <summary>Changes to another screen.</summary>
    /// <param name="nextScreenName">The name of the screen to open.</param>
    /// <param name="paramList">The parameters for the screen that is opened.</param>
    public abstract IEnumerator Run(string nextScreenName, object[] paramList);

    /// <summary>Called after the change of screens, even if it has failed.</summary>
    public virtual void Clear() => (OldScreen, NewScreen, NextScreenName) = (null, null, null);

    /// <summary>Whether the change leads to the screen that is already active, which is then loaded again.</summary>
    protected bool IsReload => manager.CurrentScreenID == NextScreenName;

    protected void InitializeController(string nextScreenName)
    {
        // after a failed reload, the active screen is not loaded any more, so this change has no old screen to close
        if (manager.ActiveScreen is { IsLoaded: false, IsLoading: false }) manager.ActiveScreen = null;
        (LoadedOk, NewScreen, NextScreenName, OldScreen) = (true, null, nextScreenName, manager.ActiveScreen);
    }

    protected void NotifyActiveScreenOfClosing()
    {
        if (manager.ActiveSceneController.OrNull() is not { } closing) return;
        SafeCall.Invoke(closing.OnScreenClosing, "screen");
        if (IsReload || manager.IsGoingToBeUnloaded(manager.ActiveScreen!)) SafeCall.Invoke(closing.OnScreenWillDestroy, "screen");
    }

    protected IEnumerator ReloadScreen()
    {
        NewScreen = manager.GetScreenDetail(NextScreenName!);
        OldScreen = null;
        return NewScreen.ReloadScene(ReloadMode.UnloadAsyncAndLoadWaitForBoth);
    }

    protected IEnumerator LoadNewScreen()
    {
        NewScreen = manager.GetScreenDetail(NextScreenName!);
        return NewScreen.LoadScreen(hideLoadedScreen: false);
    }

    protected bool CheckNewScreenValid() => LoadedOk = NewScreen is { IsLoaded: true };

    /// <summary>Shows the new screen and prepares it.</summary>
    protected void InitializeNewScreen(object[] paramList)
    {
        var controller = NewScreen!.ScreenController!;
        controller.SetActive(true);
        OldScreen?.ScreenController.OrNull()?.SetFocus(false);
        manager.ActiveScreen = NewScreen;
        SafeCall.Invoke(controller.PrepareScreen, paramList, "screen");
        manager.OnNewScreenShownSignal.Dispatch(NewScreen);
    }

    protected void DispatchScreenChangingSignal() =>
        manager.OnScreenStartChangingSignal.Dispatch(new(NextScreenName!, OldScreen?.ScreenName));

    protected void HideOldScreen()
    {
        if (OldScreen is not { } old) return;
        old.ScreenController.OrNull()?.SetFocus(false);
        manager.OnOldScreenHiddenSignal.Dispatch(old);
        old.ScreenController.OrNull()?.RemoveChildBehaviour(manager.WindowManager.OrNull()?.RootViewEventBehaviour);
        if (manager.ActiveScreen == old) manager.ActiveScreen = null;
    }

    /// <summary>Starts a routine that deactivates the old screen, and unloads it unless it is to stay loaded.</summary>
    protected Routine UnloadOldScreen() => manager.StartRoutine(UnloadOldScreenWait());

    protected IEnumerator UnloadOldScreenWait()
    {
        HideOldScreen();
        if (OldScreen is not { } old) yield break;
        OldScreen = null;
        yield return old.DisposeScreen(unload: manager.IsGoingToBeUnloaded(old));
    }

    /// <summary>
    /// Makes the scene of the new screen the active scene, to which new objects are added. From now on, the new screen receives the events
    /// of windows.
    /// </summary>
    protected void ActivateNewScreen()
    {
        NewScreen!.SetAsActiveScreen();
        if (manager.WindowManager.OrNull() is { } windows) NewScreen.ScreenController!.AddChildBehaviour(windows.RootViewEventBehaviour);
    }
}

/// <summary>A change of screens with an optional transition.</summary>
public sealed class DefaultScreenChangeController(ScreenManager manager) : AScreenChangeController(manager)
{
    /// <summary>The number of frames to wait after the new screen was loaded, so that its layout is complete.</summary>
    public int LoadDelay { get; set; } = 2;
    public AScreenTransition? ScreenTransition { get; set; }

    public override IEnumerator Run(string nextScreenName, object[] paramList)
    {
        InitializeController(nextScreenName);
        NotifyActiveScreenOfClosing();
        if (ScreenTransition != null)
        {
            yield return ScreenTransition.OnOldScreenClosing(OldScreen);
            ScreenTransition.EnableTransitionOverlay();
        }
        bool waitsBeforeShowing = ScreenTransition == null && !IsReload;
        if (IsReload)
        {
            yield return ReloadScreen();
        }
        else
        {
            if (WaitForUnloadBeforeLoad) yield return UnloadOldScreenWait();
            yield return LoadNewScreen();
        }
        if (waitsBeforeShowing) yield return WaitForLayout();
        if (!CheckNewScreenValid()) yield break;

        InitializeNewScreen(paramList);
        if (ScreenTransition != null)
        {
            yield return ScreenTransition.OnNewScreenLoaded(NewScreen!);
            yield return WaitForLayout();
        }
        DispatchScreenChangingSignal();
        if (ScreenTransition is { DisposeOldScreenBeforeAnimation: false }) yield return ScreenTransition.Animate();
        UnloadOldScreen();
        ActivateNewScreen();
        if (ScreenTransition is { DisposeOldScreenBeforeAnimation: true }) yield return ScreenTransition.Animate();
    }

    public override void Clear()
    {
        base.Clear();
        ScreenTransition?.Cleanup();
        ScreenTransition = null;
    }

    IEnumerator WaitForLayout()
    {
        for (int i = 0; i < LoadDelay; i++) yield return null;
    }
}
