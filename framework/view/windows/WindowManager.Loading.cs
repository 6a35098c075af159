using System.Collections;

namespace Framework;

public sealed partial class WindowManager
{
    const string PreloadPreference = "Zarn_Window_PreloadTurnedOn";

    /// <summary>Whether windows may be preloaded, and may stay loaded after they have closed.</summary>
    public bool PreloadEnabled { get; init; } = true;
    public bool PreloadWindowsOnStart { get; init; } = true;

    /// <summary>Whether to preload one window per frame at the start of the game, instead of all at once.</summary>
    public bool PreloadInRoutine { get; init; }
    public bool WindowsPreloadDone { get; private set; }

    /// <summary>Whether windows may be preloaded, and may stay loaded after they were closed. Stored in the preferences.</summary>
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

    /// <summary>Returns a window with this definition that is loaded but not open, or null.</summary>
    public WindowDetail? GetPreloadedWindow(WindowDefinition definition) =>
        _loadedWindows.Find(detail => detail.WindowDefinition == definition && detail.State == WindowState.Pooled && !IsWindowOpened(detail));

    public bool IsWindowPreloaded(WindowDefinition definition) => GetPreloadedWindow(definition) != null;

    /// <summary>Creates a window. Returns null if its template throws an exception or has no window controller.</summary>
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
        if (definition.PoolingBehaviour == WindowHidingBehaviour.Hide) controller.SetObjectActive(true);
        return detail;
    }

    void Discard(WindowDetail detail)
    {
        _loadedWindows.Remove(detail);
        detail.WindowController.RemoveFromParent();
        detail.RootSceneObject.Destroy();
    }

    /// <summary>Loads all windows that are to be preloaded, unless that was already done.</summary>
    public void PreloadWindows()
    {
        if (WindowsPreloadDone) return;
        for (var steps = PreloadWindowsAsyncRoutine(); steps.MoveNext();) { }
    }

    /// <summary>
    /// Loads the windows that are to be preloaded, one in each frame. If that was already done, nothing happens and no callback is called.
    /// </summary>
    public void PreloadWindowsAsync(Action? onFinishedCallback = null, Action<float>? onProgressCallback = null)
    {
        if (!WindowsPreloadDone) StartRoutine(PreloadWindowsAsyncRoutine(onFinishedCallback, onProgressCallback));
    }

    /// <summary>Preloads one window in each frame, so that the game does not stutter.</summary>
    /// <param name="onProgressCallback">Called after each window, with the progress from 0 to 1.</param>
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

    /// <summary>Loads a window before it is opened, unless one with this definition is already loaded and not open.</summary>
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
