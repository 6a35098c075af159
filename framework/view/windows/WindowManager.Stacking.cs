namespace Framework;

/// <summary>Which window has the focus and what is covered.</summary>
public sealed partial class WindowManager
{
    int _occlusionWalks;

    /// <summary>Goes by the order of drawing, not of opening.</summary>
    WindowDetail? FindFromTop(Func<WindowDetail, bool> fits)
    {
        for (int i = MainUI.ChildCount - 1; i >= 0; i--)
        {
            if (MainUI.Child(i).Get<BaseWindowController>() is not { } controller) continue;
            if (GetOpenedWindow(controller.UniqueWindowID) is { } detail && fits(detail)) return detail;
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
        if (next is { HasFocus: false } && next == WindowDetailInFocus) next.SetFocus(true); // who has lost it may have opened another
    }

    /// <summary>A window that hears of it may open and close others: then they have all been told anew.</summary>
    void UpdateOcclusion()
    {
        int walk = ++_occlusionWalks;
        bool covered = false;
        for (int i = _openedWindows.Count - 1; i >= 0; i--)
        {
            var detail = _openedWindows[i];
            if (!detail.IsClosing) detail.WindowController.IsOccluded = covered;
            if (walk != _occlusionWalks) return;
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
