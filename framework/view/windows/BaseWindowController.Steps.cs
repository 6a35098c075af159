namespace Framework;

/// <summary>The steps of opening, covering and closing a window, which the <see cref="WindowManager"/> calls.</summary>
public abstract partial class BaseWindowController
{
    bool IsAnimating => _animation != null && _animation.IsAnimating;

    /// <summary>Prepares the window for opening, and takes the blurred picture for its background, if it has one.</summary>
    internal void WindowWillOpen()
    {
        _hasFocus = _isReady = _isOccluded = false;
        SetObjectActive(true);
        if (BlurredBackground == null || Manager!.TurnOffBlurredBackgrounds) return;
        float alpha = _group.Alpha;
        _group.Alpha = 0;
        BlurredBackground.Enabled = true;
        BlurredBackground.LayerMask = ~Manager.BlurredBackgroundIgnoreLayers;
        BlurredBackground.CreateBackground();
        _group.Alpha = alpha;
    }

    /// <summary>Plays the opening animation. Overrides can call <see cref="WindowOpeningImmediatelyHandler"/> to open without it.</summary>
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
        InvokeHook(OnWindowOpened);
        finished?.Invoke();
        if (OpenFinishedCallback is { } callback)
        {
            OpenFinishedCallback = null;
            InvokeHook(callback);
        }
        CheckReadyState();
    }

    void CheckReadyState()
    {
        if (_isReady || State != WindowState.Opened || !HasFocus) return;
        _isReady = true;
        InvokeHook(OnWindowReady);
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
        if (!Object.Active) return; // the window was preloaded, but never shown
        InvokeHook(HideWindow);
        if (BlurredBackground != null) BlurredBackground.Enabled = false;
        if (!_isHidden) _blockedPointer = _group.BlocksPointer;
        _isHidden = true;
        _group.Alpha = 0;
        _group.BlocksPointer = _raycaster.Enabled = false;
        InvokeHook(() => OnHideView());
        UpdateInteractiveState();
        if (how == WindowHidingBehaviour.Deactivate) SetObjectActive(false);
    }

    /// <returns>The exception that the window has thrown while it was being shown, or null.</returns>
    internal Exception? ShowWindowInternal(string operation = "window")
    {
        SetObjectActive(true);
        if (_isHidden) _group.BlocksPointer = _blockedPointer;
        _isHidden = false;
        _group.Alpha = 1;
        _raycaster.Enabled = true;
        if (BlurredBackground != null) BlurredBackground.Enabled = true;
        var error = WindowManager.InvokeHook(ShowWindow, operation);
        if (_isHidden) return error; // ShowWindow has closed this window, or opened another one that covers it
        error = WindowManager.InvokeHook(() => OnShowView(), operation) ?? error;
        UpdateInteractiveState();
        return error;
    }

    /// <summary>
    /// Hides the window if another one covers it; otherwise, shows it again. Does nothing if <see cref="ActionOnBeingOccluded"/> is None.
    /// </summary>
    internal void ApplyOcclusion()
    {
        if (State is not (WindowState.Opening or WindowState.Opened or WindowState.Closing)) return;
        if (ActionOnBeingOccluded == WindowOccludedAction.None) return;
        bool occluded = IsOccluded;
        if (occluded) HideWindowInternal();
        else ShowWindowInternal();
        if (IsOccluded != occluded) ApplyOcclusion(); // the call above may have opened or closed other windows
        else DeactivateWhileOccluded();
    }

    /// <summary>
    /// Deactivates a covered window while it is open. Activates it for its closing animation, which could not play otherwise.
    /// </summary>
    void DeactivateWhileOccluded()
    {
        if (!IsOccluded || ActionOnBeingOccluded != WindowOccludedAction.Deactivate) return;
        if (State is WindowState.Opened or WindowState.Closing) SetObjectActive(State == WindowState.Closing);
    }

    internal void SetObjectActive(bool on)
    {
        if (_isObjectActive == on) return;
        _isObjectActive = on;
        if (on) ActivateWindow();
        else DeactivateWindow();
    }

    protected virtual void ActivateWindow() => Object.Active = true;

    protected virtual void DeactivateWindow() => Object.Active = false;

    /// <summary>Called before the window is made invisible.</summary>
    protected virtual void HideWindow() { }

    /// <summary>Called before the views of the window are shown.</summary>
    protected virtual void ShowWindow() { }

    void UpdateInteractiveState() => _group.Interactable = IsVisible && Interactive && !IsAnimating;
}
