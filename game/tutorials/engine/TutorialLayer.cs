namespace Game;

/// <summary>
/// Everything that a lesson shows. It stands aside, unseen and out of the pointer's way, while something else waits for the player: a
/// celebration, a banner, another screen, or a window that has nothing to do with the lesson. In pictures that windows take of the
/// screen it is missing.
/// </summary>
public sealed class TutorialLayer : Component
{
    bool _isInPicture = true;
    BaseWindowController? _windowAtStart;

    public required CanvasGroup Group { get; init; }

    public bool IsSuspended { get; private set; }

    static BaseWindowController? WindowInFront => UnitorGame.WindowMgr?.WindowDetailInFocus?.WindowController;

    protected override void OnEnabled()
    {
        Subscribe(CachedRenderTextures.SignalWillRenderBlurredBackground, OnPictureBegins);
        Subscribe(CachedRenderTextures.SignalBlurredBackgroundRenderingFinished, OnPictureEnds);
    }

    /// <summary>A step begins. Whatever window is in front now belongs to it.</summary>
    public void OnStepEntered() => _windowAtStart = WindowInFront;

    /// <summary>To be called in every frame of a step.</summary>
    /// <param name="target">What the step points at, if anything. Then only the window that it stands in may be in front.</param>
    public void UpdateVisibility(SceneObject? target)
    {
        var own = target is null ? _windowAtStart : target.GetComponentInParents<BaseWindowController>();
        IsSuspended = AGame.Service<ISequencer>() is { IsPlaying: true } || WindowInFront != null && WindowInFront != own
            || UnitorGame.ScreenMgr?.ActiveSceneController is not (null or MainScreenController);
        Group.Interactable = Group.BlocksPointer = !IsSuspended;
        Refresh();
    }

    void OnPictureBegins() => ShowInPicture(false);

    void OnPictureEnds() => ShowInPicture(true);

    void ShowInPicture(bool isShown)
    {
        _isInPicture = isShown;
        Refresh();
    }

    void Refresh() => Group.Alpha = _isInPicture && !IsSuspended ? 1 : 0;
}
