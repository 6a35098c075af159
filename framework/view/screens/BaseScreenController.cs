using System.Collections;

namespace Framework;

/// <summary>What a screen does while a window covers it.</summary>
public enum ScreenOcclusionMode { NoAction, Hide }

/// <summary>
/// The base class of all screens, on a root object of the screen's scene. A screen is initialised once, and can then be opened several
/// times.
/// </summary>
public class BaseScreenController : BaseParentViewBehaviour, IRootParentBehaviour, IBackKeyHandler
{
    bool _hadFocus;

    /// <summary>
    /// Whether the screen is hidden after it was loaded, until it is opened. Ignored for preloaded screens, which are hidden in any case.
    /// </summary>
    public bool HideScreenOnLoad { get; init; } = true;
    public ScreenOcclusionMode OcclusionMode { get; init; }

    public bool IsActive { get; private set; }
    public bool HasFocus { get; private set; }
    public bool IsOccluded { get; private set; }

    /// <summary>Returns the screen controller on one of the scene's root objects, or null.</summary>
    public static BaseScreenController? Of(Scene scene)
    {
        foreach (var root in scene.Roots)
            if (root.Get<BaseScreenController>() is { } controller) return controller;
        return null;
    }

    /// <summary>Initialises the screen once, after its scene was loaded. The screen is not opened before this has ended.</summary>
    protected internal virtual IEnumerator InitializeScreen()
    {
        yield break;
    }

    /// <summary>
    /// Called each time the screen is opened, before <see cref="OnScreenOpened"/>. The views of the screen are usually visible already.
    /// </summary>
    /// <param name="parameters">The parameters that were passed to <see cref="ScreenManager.ChangeScreen"/>.</param>
    protected internal virtual void PrepareScreen(object[] parameters) { }

    /// <summary>Returns the first parameter of this type, or the type's default value if there is none.</summary>
    protected static T? GetParam<T>(object[] parameters) => parameters.OfType<T>().FirstOrDefault();
    protected internal virtual void OnScreenOpened() { }

    /// <summary>Called when the screen gets the focus for the first time after it was opened.</summary>
    protected virtual void OnScreenReady() { }
    protected internal virtual void OnScreenClosing() => _hadFocus = false;
    protected internal virtual void OnScreenWillDestroy() { }
    protected virtual void OnScreenOccludedChange(bool occluded) { }
    protected virtual void OnScreenActiveChange(bool active) { }
    protected virtual void OnScreenFocusChange(bool hasFocus) { }
    public virtual void HandleBackKeyPress() { }
    protected virtual void ShowScreen() { }
    protected virtual void HideScreen() { }

    public void SetActive(bool active)
    {
        if (active == IsActive) return;
        if (active && !(IsOccluded && OcclusionMode == ScreenOcclusionMode.Hide)) ShowScreenInternal();
        else if (!active && IsViewVisible) HideScreenInternal();
        IsActive = active;
        SafeCall.Invoke(OnScreenActiveChange, active, "screen");
    }

    public void SetFocus(bool focus)
    {
        if (focus == HasFocus) return;
        HasFocus = focus;
        SafeCall.Invoke(OnScreenFocusChange, focus, "screen");
        if (!focus || _hadFocus) return;
        _hadFocus = true;
        SafeCall.Invoke(OnScreenReady, "screen");
    }

    public void SetOccluded(bool occluded)
    {
        if (occluded == IsOccluded) return;
        IsOccluded = occluded; // set before the views are notified, because they can open or close windows, which can change IsOccluded again
        if (OcclusionMode == ScreenOcclusionMode.Hide && IsActive)
        {
            if (occluded) HideScreenInternal();
            else ShowScreenInternal();
        }
        if (IsOccluded == occluded) SafeCall.Invoke(OnScreenOccludedChange, occluded, "screen");
    }

    public void HideScreenAfterLoad()
    {
        HideScreenInternal();
        IsActive = false;
        SafeCall.Invoke(OnScreenActiveChange, false, "screen");
    }

    /// <summary>Calls <see cref="ShowScreen"/> and then shows the views of the screen, without changing <see cref="IsActive"/>.</summary>
    public void ShowScreenInternal()
    {
        SafeCall.Invoke(ShowScreen, "screen");
        SafeCall.Invoke(() => OnShowView(this), "screen");
    }

    /// <summary>Calls <see cref="HideScreen"/> and then hides the views of the screen, without changing <see cref="IsActive"/>.</summary>
    public void HideScreenInternal()
    {
        SafeCall.Invoke(HideScreen, "screen");
        SafeCall.Invoke(() => OnHideView(this), "screen");
    }
}
