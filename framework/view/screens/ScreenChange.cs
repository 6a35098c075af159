/*
 * Carries out one change of screens as nested routines: Run wraps Steps in a finally block that
 * cleans up the transition, and Steps closes the old screen, loads the next, opens it in Begin and
 * releases the old one in LeaveOldScreen. These share _old, which becomes null once the old screen
 * is given up, so that later steps skip it. An instance serves a single change, because its
 * screens and transition are picked on construction.
 */
using System.Collections;

namespace Framework;

/// <summary>The steps of one change from the active screen to another.</summary>
sealed class ScreenChange(ScreenManager manager, string nextScreenName, TransitionPreset preset)
{
    readonly AScreenTransition? _transition = preset.Transition?.Invoke();
    readonly ScreenDetail _next = manager.GetScreenDetail(nextScreenName);
    ScreenDetail? _old = manager.ActiveScreen;

    public bool LoadedOk { get; private set; }

    public IEnumerator Run(object[] parameters)
    {
        try
        {
            yield return Steps(parameters);
        }
        finally
        {
            _transition?.Cleanup();
        }
    }

    IEnumerator Steps(object[] parameters)
    {
        bool reloads = _old == _next;
        if (_old?.ScreenController.OrNone() is { } closing)
        {
            Guard.Call(closing.OnScreenClosing, "screen");
            if (reloads || manager.IsGoingToBeUnloaded(_old)) Guard.Call(closing.OnScreenWillDestroy, "screen");
        }
        if (_transition != null) yield return _transition.OnOldScreenClosing(_old);
        if (reloads)
        {
            // Both fields hold the same object on a reload, so LeaveOldScreen would otherwise
            // dispose of the copy that was just loaded.
            _old = null;
            yield return _next.Unload();
        }
        else if (preset.WaitForUnloadBeforeLoad)
        {
            yield return LeaveOldScreen();
        }
        yield return _next.Load(hideLoadedScreen: false);
        if (_transition == null && !reloads) yield return Settle();
        // On failure LoadedOk stays false, and an old screen that was not left above remains the
        // active one.
        if (!_next.IsLoaded) yield break;

        LoadedOk = true;
        // Read before LeaveOldScreen clears the field; null on a first change, on a reload or
        // after WaitForUnloadBeforeLoad.
        string? oldName = _old?.ScreenName;
        Begin(parameters);
        if (_transition != null)
        {
            _transition.OnNewScreenLoaded(_next);
            yield return Settle();
        }
        manager.OnScreenStartChangingSignal.Dispatch(_next.ScreenName, oldName);
        if (_transition is { NeedsOldScreen: true }) yield return _transition.Animate();
        manager.StartRoutine(LeaveOldScreen());
        Scenes.Active = _next.LoadedScene!;
        _next.ScreenController!.AddChildBehaviour(manager.WindowManager.RootViewEventBehaviour);
        if (_transition is { NeedsOldScreen: false }) yield return _transition.Animate();
    }

    IEnumerator Settle()
    {
        for (int i = 0; i < preset.WaitFramesAfterLoad; i++) yield return null;
    }

    void Begin(object[] parameters)
    {
        var controller = _next.ScreenController!;
        controller.SetActive(true);
        _old?.ScreenController.OrNone()?.SetFocus(false);
        manager.ActiveScreen = _next;
        Guard.Call(controller.PrepareScreen, parameters, "screen");
        manager.OnNewScreenShownSignal.Dispatch(_next);
    }

    IEnumerator LeaveOldScreen()
    {
        if (_old is not { } old) yield break;
        _old = null;
        old.ScreenController.OrNone()?.SetFocus(false);
        manager.OnOldScreenHiddenSignal.Dispatch(old);
        old.ScreenController.OrNone()?.RemoveChildBehaviour(manager.WindowManager.RootViewEventBehaviour);
        // Begin may already have made the next screen active, which must then stay; if the old one
        // is left before loading, none is active meanwhile.
        if (manager.ActiveScreen == old) manager.ActiveScreen = null;
        yield return old.Dispose(unload: manager.IsGoingToBeUnloaded(old));
    }
}
