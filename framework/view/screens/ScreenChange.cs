using System.Collections;
using Engine;
using Framework.Core;

namespace Framework.View.Screens;

/// <summary>The steps of one change from the active screen to another.</summary>
sealed class ScreenChange(ScreenManager manager, string nextScreenName)
{
    /// <summary>Frames for the new screen to settle before it is shown.</summary>
    const int LoadDelay = 2;

    readonly ScreenDetail? _old = manager.ActiveScreen;
    readonly ScreenDetail _next = manager.GetScreenDetail(nextScreenName);

    public bool LoadedOk { get; private set; }

    public IEnumerator Run(object[] parameters)
    {
        bool reloads = _old == _next;
        if (_old?.ScreenController.OrNone() is { } closing)
        {
            Guard.Call(closing.OnScreenClosing, "screen");
            if (reloads || manager.IsGoingToBeUnloaded(_old)) Guard.Call(closing.OnScreenWillDestroy, "screen");
        }
        if (reloads) yield return _next.Unload();
        yield return _next.Load(hideLoadedScreen: false);
        for (int i = 0; i < LoadDelay && !reloads; i++) yield return null;
        if (!_next.IsLoaded) yield break;
        LoadedOk = true;
        Show(reloads ? null : _old, parameters);
    }

    void Show(ScreenDetail? old, object[] parameters)
    {
        var controller = _next.ScreenController!;
        controller.SetActive(true);
        old?.ScreenController.OrNone()?.SetFocus(false);
        manager.ActiveScreen = _next;
        Guard.Call(controller.PrepareScreen, parameters, "screen");
        manager.OnNewScreenShownSignal.Dispatch(_next);
        manager.OnScreenStartChangingSignal.Dispatch(_next.ScreenName, old?.ScreenName);
        if (old != null)
        {
            manager.OnOldScreenHiddenSignal.Dispatch(old);
            old.ScreenController.OrNone()?.RemoveChildBehaviour(manager.WindowManager.RootViewEventBehaviour);
            manager.StartRoutine(old.Dispose(unload: manager.IsGoingToBeUnloaded(old)));
        }
        Scenes.Active = _next.LoadedScene!;
        controller.AddChildBehaviour(manager.WindowManager.RootViewEventBehaviour);
    }
}
