using System.Collections;

namespace Framework;

/// <summary>Leads one change of screens, and has the steps that every change is made of.</summary>
public abstract class AScreenChangeController(ScreenManager manager)
{
    public ScreenManager ScreenManager => manager;

    /// <summary>None once it has been left.</summary>
    public ScreenDetail? OldScreen { get; private set; }
    public ScreenDetail? NewScreen { get; private set; }
    public string? NextScreenName { get; private set; }

    /// <summary>The old screen is gone before the new one begins to load.</summary>
    public bool WaitForUnloadBeforeLoad { get; set; }
    public bool LoadedOk { get; protected set; }

    /// <param name="paramList">What the change was asked with.</param>
    public abstract IEnumerator Run(string nextScreenName, object[] paramList);

    /// <summary>However the change has ended.</summary>
    public virtual void Clear() => (OldScreen, NewScreen, NextScreenName) = (null, null, null);

    /// <summary>The active screen is asked for again.</summary>
    protected bool IsReload => manager.CurrentScreenID == NextScreenName;

    protected void InitializeController(string nextScreenName)
    {
        if (manager.ActiveScreen is { IsLoaded: false, IsLoading: false }) manager.ActiveScreen = null; // no fresh copy of it came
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

    /// <summary>The new screen is seen from now on.</summary>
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

    /// <summary>A routine can wait for it.</summary>
    protected Routine UnloadOldScreen() => manager.StartRoutine(UnloadOldScreenWait());

    protected IEnumerator UnloadOldScreenWait()
    {
        HideOldScreen();
        if (OldScreen is not { } old) yield break;
        OldScreen = null;
        yield return old.DisposeScreen(unload: manager.IsGoingToBeUnloaded(old));
    }

    /// <summary>New objects land on the new screen, and it hears what windows send.</summary>
    protected void ActivateNewScreen()
    {
        NewScreen!.SetAsActiveScreen();
        if (manager.WindowManager.OrNull() is { } windows) NewScreen.ScreenController!.AddChildBehaviour(windows.RootViewEventBehaviour);
    }
}

/// <summary>The usual change, with a transition or without.</summary>
public sealed class DefaultScreenChangeController(ScreenManager manager) : AScreenChangeController(manager)
{
    /// <summary>Frames for the new screen to settle.</summary>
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
        bool settlesUnseen = ScreenTransition == null && !IsReload;
        if (IsReload)
        {
            yield return ReloadScreen();
        }
        else
        {
            if (WaitForUnloadBeforeLoad) yield return UnloadOldScreenWait();
            yield return LoadNewScreen();
        }
        if (settlesUnseen) yield return Settle();
        if (!CheckNewScreenValid()) yield break;

        InitializeNewScreen(paramList);
        if (ScreenTransition != null)
        {
            yield return ScreenTransition.OnNewScreenLoaded(NewScreen!);
            yield return Settle();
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

    IEnumerator Settle()
    {
        for (int i = 0; i < LoadDelay; i++) yield return null;
    }
}
