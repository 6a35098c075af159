/*
 * Checks what rewarded video buttons signal and how they look while a video is ready, missing,
 * suppressed or offline. Add places a button on the shared screen and writes its signals to Log; a
 * test then taps it, advances the time and compares the whole log, so the order of signals counts
 * too. The offline test has a class of its own, because it needs other service settings and builds
 * its own screen.
 */
namespace Tests;

public class VideoButtonTests : AdvertTest
{
    readonly SceneObject _screen = new("screen", Rect.Fill()) { new Canvas(), new UiRaycaster(), new FakeParentViewBehaviour() };

    public VideoButtonTests()
    {
        Scenes.Active.Add(HintMessages.Manager());
        Scenes.Active.Add(_screen);
        // This signal belongs to the class and not to one button. It comes with true when a video
        // is requested and with false when the attempt is over, which puts "tries" and "done"
        // around the other entries.
        VideoButton.OnRewardedVideoPlayingChangeSignal.AddListener(tries => Log.Add(tries ? "tries" : "done"));
    }

    /// <summary>
    /// Returns the button with its own type, so that tests can use the members of a subclass. The
    /// listeners are attached after the button has joined the screen, so earlier signals would not
    /// be logged.
    /// </summary>
    T Add<T>(T video) where T : VideoButton
    {
        _screen.Add(new SceneObject("video", Rect.Centre(200, 100)) { new Image(), video.Button, video });
        video.SignalVideoStarted.AddListener(() => Log.Add("started"));
        video.SignalVideoNotAvailable.AddListener(() => Log.Add("missing"));
        video.SignalVideoWatched.AddListener(() => Log.Add("watched"));
        video.SignalVideoCanceled.AddListener(() => Log.Add("cancelled"));
        return video;
    }

    /// <summary>
    /// A bypassed button and a running tutorial grant the reward without a video, so "tries" and
    /// "started" are absent. A suppressed button logs nothing at all. The button is half
    /// transparent if no video is loaded or if it is suppressed.
    /// </summary>
    [Theory]
    [InlineData("watched", 1, "tries started done watched", null)]
    [InlineData("closed", 1, "tries started done cancelled", null)]
    [InlineData("not loaded", 0.5f, "tries done missing", "Try again later")]
    [InlineData("bypassed", 1, "done watched", null)]
    [InlineData("tutorial", 1, "done watched", null)]
    [InlineData("suppressed", 0.5f, "", "Nothing to merge")]
    public void A_clicked_video_button_reports_one_result_but_a_suppressed_button_only_shows_why_it_is_suppressed(
        string state, float alpha, string log, string? message)
    {
        if (state == "not loaded")
        {
            // Uses up a failed outcome on a request from elsewhere before the button exists, so
            // the button finds no video from its first frame.
            AdvertNetwork.Next = Outcome.Failed;
            Ads.ShowRewardedVideoIfReady("elsewhere");
            Frame();
        }
        if (state == "tutorial") AGame.RegisterService<ITutorialsManager>(new RunningTutorial());
        var video = Add(new VideoButtonWithErrorMessage { Button = new Button() });
        video.IsBypassed = state == "bypassed";
        if (state == "suppressed") video.SuppressWithMessage("refusal.merge");
        Frame();
        Assert.Equal(alpha, video.Get<CanvasGroup>()!.Alpha);

        Tap(video);
        Assert.Equal(message, _screen.GetInChildren<Label>()?.Text);
        // Closes the advert before its end. In the other cases in which a video plays, the
        // following Advance lets it finish.
        if (state == "closed") Tap(SceneObject.FindFirst<AdvertScreen>()!.Object.GetInChildren<Button>()!);
        Advance(12);
        Assert.Equal(log, TakeLog());
        video.ResetSuppression();
        // This holds for the failed case too: enough time has passed for a video to become
        // available again.
        Assert.Equal(1, video.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void Only_the_button_that_started_a_video_reports_it_as_watched_even_if_the_button_is_hidden()
    {
        var other = Add(new VideoButton { Button = new Button() });
        // This button already logs "watched" through Add. If it reacted to the other button's
        // video, the log would contain two extra entries.
        other.SignalVideoWatched.AddListener(() => Log.Add("by the other"));
        var video = Add(new VideoButton { Button = new Button() });
        Frame();
        Tap(video);
        // Hides the button while its video is playing. The result must still reach it, or the
        // player would lose the reward.
        video.Object.Active = false;
        Advance(12);
        Assert.Equal("tries started done watched", TakeLog());
    }

    [Fact]
    public void A_video_button_that_hides_itself_reappears_when_the_next_video_is_ready()
    {
        var video = Add(new AutoVideoButton
        {
            Button = new Button(),
            WhenRewardedVideoAvailabilityChanged = ActionOnRewardedVideoAvailabilityChanged.SetButtonActive,
        });
        Frame();
        Tap(video);
        Frame();
        // While one video plays, no other is ready, so the button deactivates its own object. It
        // must still notice the next video in order to reappear.
        Assert.False(video.Object.Active);
        Advance(12);
        Assert.True(video.Object.Active);
        Assert.Equal("tries started done watched", TakeLog());
    }
}

public class OfflineVideoButtonTests : GameTest
{
    [Fact]
    public void A_click_on_a_video_button_shows_a_message_if_the_game_is_offline()
    {
        // The settings are written before the button is created, so that it is offline from the
        // start.
        WriteServiceSettings("""{ "online": false }""");
        var video = new VideoButtonWithErrorMessage { Button = new Button() };
        var screen = new SceneObject("screen", Rect.Fill()) { new Canvas(), new UiRaycaster(), new Image(), video.Button, video };
        Scenes.Active.Add(HintMessages.Manager());
        Scenes.Active.Add(screen);
        // This screen has no FakeParentViewBehaviour, so the test itself tells the button that its
        // view is shown.
        video.OnShowView();
        Assert.Equal(0.5f, video.Get<CanvasGroup>()!.Alpha);
        Tap(video);
        Assert.Equal("Not available offline", screen.GetInChildren<Label>()!.Text);
    }
}
