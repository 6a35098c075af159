using System.Collections;

namespace Game;

/// <summary>
/// A gallery for developers. Each page demonstrates some parts of the game, in front of a blurred picture of the previous screen. The game
/// continues in the background.
/// </summary>
public sealed class GalleryController : UnitorBaseScreenController
{
    public const string ID = "Gallery";

    /// <summary>The background and the open page of the gallery. Both stay the same when the gallery is reloaded.</summary>
    sealed class Visit
    {
        public RenderTarget? Ground;
        public int Number = 1;
    }

    static readonly PerRun<Visit> LastVisit = new(() => new());

    /// <summary>Makes the camera of this screen draw the windows, too. Disabled while the screen opens or closes.</summary>
    public required GlobalCameraOverride View { get; init; }
    public required Image Ground { get; init; }
    public required Label Title { get; init; }
    public required PauseManager Pause { get; init; }

    /// <summary>The parent object for the contents of the open gallery page.</summary>
    public required SceneObject Frame { get; init; }

    /// <summary>Whether the gallery is being reloaded: it is then both the current and the next screen.</summary>
    static bool IsReloading => UnitorGame.ScreenMgr is { CurrentScreenID: ID, NextScreenName: ID };

    protected override IEnumerator InitializeScreen()
    {
        Ground.Sprite = (LastVisit.Value.Ground ??= CachedRenderTextures.CreateBackground(new())).Sprite;
        Show(Assets.All<Exhibit>().OrderBy(exhibit => exhibit.Number).First(exhibit => exhibit.Number >= LastVisit.Value.Number));
        yield break;
    }

    public void Show(Exhibit exhibit)
    {
        LastVisit.Value.Number = exhibit.Number;
        Title.Text = exhibit.Title;
        Frame.DestroyChildren();
        exhibit.Template.CopyObject(Frame);
    }

    protected override void OnScreenReady() => View.Enabled = true;

    /// <summary>Disables the pause key while a window is open, because the same key closes the window.</summary>
    protected override void OnScreenFocusChange(bool hasFocus)
    {
        base.OnScreenFocusChange(hasFocus);
        Pause.Enabled = hasFocus;
    }

    protected override void OnScreenClosing()
    {
        base.OnScreenClosing();
        Run.Clock.Scale = 1; // otherwise a paused game could not play the transition
        View.Enabled = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (IsReloading || LastVisit.Value.Ground is not { } ground) return;
        CachedRenderTextures.ReleaseBackground(ground);
        LastVisit.Value.Ground = null;
    }
}
