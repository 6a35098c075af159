using System.Collections;

namespace Framework;

public sealed partial class WindowManager
{
    const string PreloadPreference = "Zarn_Window_PreloadTurnedOn";

    /// <summary>Whether windows are loaded ahead and kept after they have closed.</summary>
    public bool PreloadEnabled { get; init; } = true;
    public bool PreloadWindowsOnStart { get; init; } = true;

    /// <summary>The preload at the start takes one window a frame.</summary>
    public bool PreloadInRoutine { get; init; }
    public bool WindowsPreloadDone { get; private set; }

    /// <summary>Whether the player wants windows to be loaded ahead.</summary>
    public static bool PreloadUserTurnedOn
    {
        get => Preferences.Get(PreloadPreference, 1) == 1;
        set => Preferences.Set(PreloadPreference, value ? 1 : 0);
    }

    public Signal OnWindowsPreloadedSignal { get; } = new();

    bool KeepsWindows => PreloadEnabled && PreloadUserTurnedOn;

    protected override void OnStarted()
    {
        if (!PreloadWindowsOnStart) return;
        if (PreloadInRoutine) PreloadWindowsAsync();
        else PreloadWindows();
    }

    /// <summary>One that is loaded and waits to be opened.</summary>
    public WindowDetail? GetPreloadedWindow(WindowDefinition definition) =>
        _loadedWindows.Find(detail => detail.WindowDefinition == definition && detail.State == WindowState.Pooled && !IsWindowOpened(detail));

    public bool IsWindowPreloaded(WindowDefinition definition) => GetPreloadedWindow(definition) != null;

    /// <summary>Makes a window; none when its template fails or has no controller.</summary>
    WindowDetail? Load(WindowDefinition definition)
    {
        SceneObject? root = null;
        SafeCall.Invoke(() => root = definition.Template.CopyObject(MainUI, active: false), $"making the window \"{definition.ID}\"");
        if (root == null) return null;
        if (root.Get<BaseWindowController>() is not { } controller)
        {
            GameLog.Error($"The window \"{definition.ID}\" has no controller on its root.");
            root.Destroy();
            return null;
        }
        var detail = new WindowDetail(definition, controller, ++_lastUniqueID);
        controller.UniqueWindowID = detail.UniqueID;
        controller.Manager = this;
        _loadedWindows.Add(detail);
        if (definition.PoolingBehaviour == WindowHidingBehaviour.Hide) controller.SwitchOn(true);
        return detail;
    }

    void Discard(WindowDetail detail)
    {
        _loadedWindows.Remove(detail);
        detail.WindowController.RemoveFromParent();
        detail.RootSceneObject.Destroy();
    }

    /// <summary>All of them in this frame, once.</summary>
    public void PreloadWindows()
    {
        if (WindowsPreloadDone) return;
        for (var steps = PreloadWindowsAsyncRoutine(); steps.MoveNext();) { }
    }

    /// <summary>Nothing happens, and nobody is told, once they have been preloaded.</summary>
    public void PreloadWindowsAsync(Action? onFinishedCallback = null, Action<float>? onProgressCallback = null)
    {
        if (!WindowsPreloadDone) StartRoutine(PreloadWindowsAsyncRoutine(onFinishedCallback, onProgressCallback));
    }

    /// <summary>One window a frame, so that a start stays smooth.</summary>
    /// <param name="onProgressCallback">Hears the share of windows that are loaded.</param>
    public IEnumerator PreloadWindowsAsyncRoutine(Action? onFinishedCallback = null, Action<float>? onProgressCallback = null)
    {
        if (!KeepsWindows)
        {
            onFinishedCallback?.Invoke();
            yield break;
        }
        var definitions = WindowDefinitions.Where(definition => definition.PreloadSetting == WindowPreloadSetting.Preload).ToArray();
        for (int i = 0; i < definitions.Length; i++)
        {
            PreloadWindowOnce(definitions[i]);
            onProgressCallback?.Invoke((i + 1f) / definitions.Length);
            yield return null;
        }
        WindowsPreloadDone = true;
        OnWindowsPreloadedSignal.Dispatch();
        onFinishedCallback?.Invoke();
    }

    /// <summary>Loads a window that will soon be opened, unless it waits already.</summary>
    public WindowDetail? PreloadWindowOnce(WindowDefinition definition)
    {
        if (GetPreloadedWindow(definition) is { } waiting) return waiting;
        if (Load(definition) is not { } detail) return null;
        detail.SetState(WindowState.Pooled);
        InvokeHook(detail.WindowController.HideWindowInternal, definition.PoolingBehaviour, "preloading of a window");
        InvokeHook(detail.WindowController.EndOpening, true, "preloading of a window");
        return detail;
    }
}
