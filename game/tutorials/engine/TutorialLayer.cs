namespace Game;

/// <summary>
/// Hides the tutorial and lets clicks through while something else needs the player, such as a queued pop-up or another screen. Also keeps
/// the tutorial out of the blurred screenshots that windows use as a background.
/// </summary>
public sealed class TutorialLayer : Component
{
    bool _isRenderingBlur;
    BaseWindowController? _windowAtStepStart;

    public required CanvasGroup Group { get; init; }

    public bool IsSuspended { get; private set; }

    static BaseWindowController? WindowInFront => UnitorGame.WindowMgr?.WindowDetailInFocus?.WindowController;

    protected override void OnEnabled()
    {
        Subscribe(CachedRenderTextures.SignalWillRenderBlurredBackground, OnBlurRenderingStarted);
        Subscribe(CachedRenderTextures.SignalBlurredBackgroundRenderingFinished, OnBlurRenderingFinished);
    }

    /// <summary>
    /// To be called when a tutorial step begins. If the step points at no object, the window that is in front at that moment does not hide
    /// the tutorial.
    /// </summary>
    public void OnStepEntered() => _windowAtStepStart = WindowInFront;

    /// <summary>
    /// Hides the tutorial while something else needs the player, such as another window, and otherwise shows it. To be called in every
    /// frame of a step.
    /// </summary>
    /// <param name="target">The object at which the step points, or null. Another window in front of it hides the tutorial.</param>
    public void UpdateVisibility(SceneObject? target)
    {
        var stepWindow = target is null ? _windowAtStepStart : target.GetComponentInParents<BaseWindowController>();
        IsSuspended = AGame.Service<ISequencer>() is { IsPlaying: true } || WindowInFront != null && WindowInFront != stepWindow
            || UnitorGame.ScreenMgr?.ActiveSceneController is not (null or MainScreenController);
        Group.Interactable = Group.BlocksPointer = !IsSuspended;
        Refresh();
    }

    void OnBlurRenderingStarted() => SetRenderingBlur(true);

    void OnBlurRenderingFinished() => SetRenderingBlur(false);

    void SetRenderingBlur(bool isRendering)
    {
        _isRenderingBlur = isRendering;
        Refresh();
    }

    void Refresh() => Group.Alpha = _isRenderingBlur || IsSuspended ? 0 : 1;
}
