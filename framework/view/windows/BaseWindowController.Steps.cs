namespace Framework;

/// <summary>The steps through which the manager leads a window.</summary>
public abstract partial class BaseWindowController
{
    bool IsAnimating => _animation != null && _animation.IsAnimating;

    /// <summary>Takes the picture behind the window, without the window itself.</summary>
    internal void WindowWillOpen()
    {
        _hasFocus = _isReady = _isOccluded = false;
        SwitchOn(true);
        if (BlurredBackground == null || Manager!.TurnOffBlurredBackgrounds) return;
        float alpha = _group.Alpha;
        _group.Alpha = 0;
        BlurredBackground.Enabled = true;
        BlurredBackground.LayerMask = ~Manager.BlurredBackgroundIgnoreLayers;
        BlurredBackground.CreateBackground();
        _group.Alpha = alpha;
    }

    /// <summary>Plays the opening. A window that opens without it calls <see cref="WindowOpeningImmediatelyHandler"/> instead.</summary>
    protected internal virtual void WindowOpeningHandler(Action openingFinished)
    {
        _openFinished = openingFinished;
        if (_animation == null)
        {
            OnWindowOpenAnimationFinished();
            return;
        }
        _group.BlocksPointer = _blockedPointer = true;
        _animation.StartOpenAnimation();
        UpdateInteractiveState();
    }

    protected void WindowOpeningImmediatelyHandler(Action openingFinished)
    {
        _openFinished = openingFinished;
        if (_animation != null) _animation.SetToOpenedState();
        OnWindowOpenAnimationFinished();
    }

    void OnWindowOpenAnimationFinished()
    {
        _group.BlocksPointer = _blockedPointer = true;
        UpdateInteractiveState();
        var finished = _openFinished;
        _openFinished = null;
        Hook(OnWindowOpened);
        finished?.Invoke();
        if (OpenFinishedCallback is { } callback)
        {
            OpenFinishedCallback = null;
            Hook(callback);
        }
        CheckReadyState();
    }

    void CheckReadyState()
    {
        if (_isReady || State != WindowState.Opened || !HasFocus) return;
        _isReady = true;
        Hook(OnWindowReady);
    }

    internal void WindowClosingHandler(Action closingFinished)
    {
        _group.Interactable = false;
        if (_animation != null)
        {
            _animation.StartCloseAnimation(closingFinished);
            return;
        }
        OnWindowCloseAnimationFinished();
        closingFinished();
    }

    internal void WindowClosingImmediatelyHandler(Action closingFinished)
    {
        _group.Interactable = false;
        EndClosingInProgress();
        OnWindowCloseAnimationFinished();
        closingFinished();
    }

    internal void EndClosingInProgress()
    {
        if (_animation != null) _animation.FinishAnimation();
    }

    void OnWindowCloseAnimationFinished()
    {
        _group.BlocksPointer = false;
        BlurredBackground.OrNull()?.ReleaseBackground();
    }

    internal void HideWindowInternal(WindowHidingBehaviour how = WindowHidingBehaviour.Hide)
    {
        if (!Object.Active) return; // made ahead, and never seen yet
        Hook(HideWindow);
        if (BlurredBackground != null) BlurredBackground.Enabled = false;
        if (!_isAway) _blockedPointer = _group.BlocksPointer;
        (_isAway, _group.Alpha, _group.BlocksPointer, _raycaster.Enabled) = (true, 0, false, false);
        Hook(() => OnHideView());
        UpdateInteractiveState();
        if (how == WindowHidingBehaviour.Deactivate) SwitchOn(false);
    }

    /// <returns>What its own hooks threw, or none. It is seen and takes presses all the same.</returns>
    internal Exception? ShowWindowInternal(string operation = "window")
    {
        SwitchOn(true);
        if (_isAway) _group.BlocksPointer = _blockedPointer;
        (_isAway, _group.Alpha, _raycaster.Enabled) = (false, 1, true);
        if (BlurredBackground != null) BlurredBackground.Enabled = true;
        var error = WindowManager.InvokeHook(ShowWindow, operation);
        if (_isAway) return error; // it has closed or covered itself
        error = WindowManager.InvokeHook(() => OnShowView(), operation) ?? error;
        UpdateInteractiveState();
        return error;
    }

    /// <summary>Not before it is opened, nor when it has closed itself on hearing of the cover.</summary>
    internal void FollowOcclusion()
    {
        if (State is not (WindowState.Opening or WindowState.Opened or WindowState.Closing)) return;
        if (ActionOnBeingOccluded == WindowOccludedAction.None) return;
        bool occluded = IsOccluded;
        if (occluded) HideWindowInternal();
        else ShowWindowInternal();
        if (IsOccluded != occluded) FollowOcclusion(); // its own hooks have opened or closed others
        else RestWhileCovered();
    }

    /// <summary>Switched off only between its animations: one that is cut short would never report its end.</summary>
    void RestWhileCovered()
    {
        if (!IsOccluded || ActionOnBeingOccluded != WindowOccludedAction.Deactivate) return;
        if (State is WindowState.Opened or WindowState.Closing) SwitchOn(State == WindowState.Closing);
    }

    internal void SwitchOn(bool on)
    {
        if (_isSwitchedOn == on) return;
        _isSwitchedOn = on;
        if (on) ActivateWindow();
        else DeactivateWindow();
    }

    protected virtual void ActivateWindow() => Object.Active = true;

    protected virtual void DeactivateWindow() => Object.Active = false;

    /// <summary>Before the window is made invisible.</summary>
    protected virtual void HideWindow() { }

    /// <summary>Before its views are shown.</summary>
    protected virtual void ShowWindow() { }

    void UpdateInteractiveState() => _group.Interactable = IsVisible && Interactive && !IsAnimating;
}
