using System.Collections;

namespace Framework;

/// <summary>What a screen does while windows cover it.</summary>
public enum ScreenOcclusionMode { NoAction, Hide }

/// <summary>
/// Base of every screen, on a root object of its scene and root of its view tree. It is set up once, and then opened and left any
/// number of times: active → prepared → opened → focus → closing → not active.
/// </summary>
public class BaseScreenController : BaseParentViewBehaviour, IRootParentBehaviour, IBackKeyHandler
{
    bool _hadFocus;

    /// <summary>Hides the screen when it has been loaded: it is shown when it is opened.</summary>
    public bool HideScreenOnLoad { get; init; } = true;
    public ScreenOcclusionMode OcclusionMode { get; init; }

    public bool IsActive { get; private set; }
    public bool HasFocus { get; private set; }
    public bool IsOccluded { get; private set; }

    /// <summary>The one among the scene's roots.</summary>
    public static BaseScreenController? Of(Scene scene)
    {
        foreach (var root in scene.Roots)
            if (root.Get<BaseScreenController>() is { } controller) return controller;
        return null;
    }

    /// <summary>The screen's own set-up, once after its scene has been loaded. Nobody opens it before this has ended.</summary>
    protected internal virtual IEnumerator InitializeScreen()
    {
        yield break;
    }

    /// <param name="parameters">What the change of screens was asked with.</param>
    protected internal virtual void PrepareScreen(object[] parameters) { }

    /// <summary>The first of the parameters that is a T, or none.</summary>
    protected static T? GetParam<T>(object[] parameters) => parameters.OfType<T>().FirstOrDefault();
    protected internal virtual void OnScreenOpened() { }

    /// <summary>The first focus after each opening.</summary>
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
        IsOccluded = occluded; // before its views hear of it, which may open and close windows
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

    /// <summary>With all its views.</summary>
    public void ShowScreenInternal()
    {
        SafeCall.Invoke(ShowScreen, "screen");
        SafeCall.Invoke(() => OnShowView(this), "screen");
    }

    /// <inheritdoc cref="ShowScreenInternal"/>
    public void HideScreenInternal()
    {
        SafeCall.Invoke(HideScreen, "screen");
        SafeCall.Invoke(() => OnHideView(this), "screen");
    }
}
