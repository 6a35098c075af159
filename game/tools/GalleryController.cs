using System.Collections;

namespace Game;

/// <summary>A screen with one exhibit at a time. Behind it lies what one saw before, and there the game goes on.</summary>
public sealed class GalleryController : UnitorBaseScreenController
{
    public const string ID = "Gallery";

    /// <summary>Loaded anew, the gallery looks as before.</summary>
    sealed class Visit
    {
        public RenderTarget? Ground;
        public int Number = 1;
    }

    static readonly PerRun<Visit> Last = new(() => new());

    /// <summary>Shows this screen, and all windows while it stands still.</summary>
    public required GlobalCameraOverride View { get; init; }
    public required Image Ground { get; init; }
    public required Label Title { get; init; }
    public required PauseManager Pause { get; init; }

    /// <summary>Holds the exhibit.</summary>
    public required SceneObject Frame { get; init; }

    /// <summary>The screen that is left or comes. During a change both are the gallery when it is loaded anew.</summary>
    static bool IsLoadedAnew => UnitorGame.ScreenMgr is { CurrentScreenID: ID, NextScreenName: ID };

    protected override IEnumerator InitializeScreen()
    {
        Ground.Sprite = (Last.Value.Ground ??= CachedRenderTextures.CreateBackground(new())).Sprite;
        Show(Assets.All<Exhibit>().OrderBy(exhibit => exhibit.Number).First(exhibit => exhibit.Number >= Last.Value.Number));
        yield break;
    }

    public void Show(Exhibit exhibit)
    {
        Last.Value.Number = exhibit.Number;
        Title.Text = exhibit.Title;
        Frame.DestroyChildren();
        exhibit.Template.CopyObject(Frame);
    }

    protected override void OnScreenReady() => View.Enabled = true;

    /// <summary>The key that closes a window does not stop its time.</summary>
    protected override void OnScreenFocusChange(bool hasFocus)
    {
        base.OnScreenFocusChange(hasFocus);
        Pause.Enabled = hasFocus;
    }

    protected override void OnScreenClosing()
    {
        base.OnScreenClosing();
        Run.Clock.Scale = 1; // else nothing would slide
        View.Enabled = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (IsLoadedAnew || Last.Value.Ground is not { } ground) return;
        CachedRenderTextures.ReleaseBackground(ground);
        Last.Value.Ground = null;
    }
}
