namespace Framework;

/// <summary>Determines which window has the focus and which windows are covered.</summary>
public sealed partial class WindowManager
{
    int _occlusionUpdates;

    /// <summary>Returns the open window that matches and is drawn above all other matching windows.</summary>
    WindowDetail? FindFromTop(Func<WindowDetail, bool> predicate)
    {
        for (int i = MainUI.ChildCount - 1; i >= 0; i--)
        {
            if (MainUI.Child(i).Get<BaseWindowController>() is not { } controller) continue;
            if (GetOpenedWindow(controller.UniqueWindowID) is { } detail && predicate(detail)) return detail;
        }
        return null;
    }

    void UpdateFocus()
    {
        var next = FindFromTop(static detail => detail.State is WindowState.Opening or WindowState.Opened);
        if (next == WindowDetailInFocus) return;
        var previous = WindowDetailInFocus;
        WindowDetailInFocus = next;
        if (previous is { HasFocus: true }) previous.SetFocus(false);
        if (next is { HasFocus: false } && next == WindowDetailInFocus) next.SetFocus(true); // previous.SetFocus(false) may have changed the focus again
    }

    /// <summary>
    /// Tells each open window whether another one covers it, except windows that are closing. If a window reacts by opening or closing
    /// others, this method is called again, and the outdated call ends early.
    /// </summary>
    void UpdateOcclusion()
    {
        int update = ++_occlusionUpdates;
        bool covered = false;
        for (int i = _openedWindows.Count - 1; i >= 0; i--)
        {
            var detail = _openedWindows[i];
            if (!detail.IsClosing) detail.WindowController.IsOccluded = covered;
            if (update != _occlusionUpdates) return;
            covered |= Occludes(detail);
        }
        ViewOccluded = covered;
        if (HideBottomUIWhenOccluded && BottomUI.Get<Canvas>() is { } bottom) bottom.Enabled = !ViewOccluded;
    }

    static bool Occludes(WindowDetail detail) => detail.WindowController.WindowOccludesView switch
    {
        WindowOccludingView.Never => false,
        WindowOccludingView.SinceOpening => detail.State is WindowState.Opening or WindowState.Opened,
        WindowOccludingView.SinceOpened => detail.State == WindowState.Opened,
    };
}
