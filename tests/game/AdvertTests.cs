/*
 * Tests how rewarded videos notify listeners, mute the game, block its input and refill over time,
 * and where blocking overlays catch clicks. The base constructor builds an ads manager with an
 * advert network as its backfill and returns once the save data and a video are ready. Tests then
 * show videos through the manager or directly through AdvertNetwork, move frames and time by hand,
 * and compare the texts gathered in Log.
 */
namespace Tests;

/// <summary>The base class of tests with rewarded videos. The first video is already loaded when a test begins.</summary>
public abstract class AdvertTest : GameTest
{
    protected AdvertTest() : base(GameStart.Assembly)
    {
        AGame.SetRoot(() => new UnitorGame());
        SaveData.LoadAsync();
        var network = new MediationAdverts { AppID = "test", InitializeOnStart = true };
        Scenes.Active.Add(new SceneObject("network") { new MediationRewardedVideoAds(), network });
        Scenes.Active.Add(new SceneObject("ads") { new UnitorAdsManager { BackFill = [network] }.Assign(out var ads) });
        Ads = ads;
        Until(() => SaveData.IsLoaded && ads.IsRewardedVideoReady);
    }

    protected UnitorAdsManager Ads { get; }
}

public class AdvertTests : AdvertTest
{
    public AdvertTests()
    {
        Ads.OnRewardedVideoResultSignal.AddListener((place, watched) => Note($"{place} {watched}"));
        Ads.OnRewardedVideoPlayingChangeSignal.AddListener(playing => Note(playing ? "plays" : "ends"));
        Ads.OnRewardedVideoAvailabilityChangeSignal.AddListener(ready => Note(ready ? "ready" : "none"));
    }

    /// <summary>
    /// The mute state is read at the moment of the notification, so the log shows whether a
    /// listener ran before or after the sound came back.
    /// </summary>
    void Note(string what) => Log.Add(what + (Sound.Muted && Music.Muted ? " (silent)" : ""));

    /// <summary>
    /// Listeners are notified only after the call that shows the video has returned. When the video has closed or failed, they are notified
    /// of its result, then of the end of the playback, and then that the next video is loaded.
    /// </summary>
    [Theory]
    [InlineData("watched", "none (silent) plays (silent) none shop True ends ready")]
    [InlineData("closed", "none (silent) plays (silent) none shop False ends ready")]
    [InlineData("failed", "none shop False ends ready")]
    public void Each_rewarded_video_reports_one_result_and_then_its_end_even_if_the_video_fails_or_is_closed_early(string end, string notifications)
    {
        if (end == "failed") AdvertNetwork.Next = Outcome.Failed;
        Assert.True(Ads.ShowRewardedVideoIfReady("shop"));
        Assert.Equal((0, true), (Log.Count, Sound.Muted));
        Assert.False(Ads.ShowRewardedVideoIfReady("wheel")); // only one video can be shown at a time
        Frame();
        // A tap one frame after the start closes the video too early to count as watched. The
        // other cases just let the 10 seconds pass.
        if (end == "closed") Tap(SceneObject.FindFirst<AdvertScreen>()!.Object.GetInChildren<Button>()!);
        Advance(10);
        Assert.Equal(notifications, TakeLog());
        Assert.Null(SceneObject.FindFirst<AdvertScreen>());
    }

    [Fact]
    public void The_game_gets_no_input_during_an_advert_and_restores_the_players_sound_settings_afterwards()
    {
        // Sounds are switched off beforehand and music is not, so the test would fail if the end
        // of the advert unmuted both or left both muted.
        SaveData.AppData.SoundsEnabled = false;
        var button = new Button();
        var screen = new SceneObject("screen", Rect.Fill()) { new Canvas(), new UiRaycaster(), new Image(), button };
        Scenes.Active.Add(screen);
        button.Clicked += () => Log.Add("click");
        bool escaped = false;
        screen.Add(new Probe("screen", []) { Also = _ => escaped |= Keys.WentUp(Key.Escape) });

        Ads.ShowRewardedVideoIfReady("shop");
        Frame();
        Pointer.Feed(Screen.Size / 2, isDown: true);
        Frame();
        Pointer.Feed(Screen.Size / 2, isDown: false);
        Press(Key.Escape);
        // This press begins during the advert and is released after it. The probe must not see
        // that release either.
        Keys.Feed(Key.Escape, isDown: true);
        Advance(10);
        Keys.Feed(Key.Escape, isDown: false);
        Frame(2);
        Assert.False(escaped);
        Assert.DoesNotContain("click", TakeLog());
        Assert.Equal((true, false), (Sound.Muted, Music.Muted));
        Press(Key.Escape);
        Tap(button);
        Assert.True(escaped);
        Assert.Equal("click", TakeLog());
    }

    [Fact]
    public void A_blocking_overlay_catches_clicks_only_in_its_own_area()
    {
        Scenes.Active.Add(new SceneObject("game", Rect.Fill()) { new Canvas(), new UiRaycaster(), new Image() });
        var corner = MockUtils.ShowBlockingOverlay(Color.Black, AnchorPresets.TopLeft, PivotPresets.TopLeft, 50, 40);
        // The points lie inside the 50 by 40 corner, 5 beyond its right edge and 5 below its
        // bottom edge, so only the first hits the overlay's Image.
        Assert.Equal(("Image", "game", "game"), (HitAt(45, 35), HitAt(55, 35), HitAt(45, 45)));
        corner.Destroy();
        MockUtils.ShowBlockingOverlay(Color.Black);
        Assert.Equal(("Image", "Image"), (HitAt(1, 1), HitAt(Screen.Width - 1, Screen.Height - 1)));

        string? HitAt(float fromLeft, float fromTop)
        {
            // Pointer positions count upwards from the bottom edge, hence the subtraction.
            Pointer.Feed(new(fromLeft, Screen.Height - fromTop), isDown: false);
            Frame();
            return Pointer.Hit?.Name;
        }
    }

    [Fact]
    public void Rewarded_videos_run_out_and_become_available_again_over_time_even_while_the_game_is_closed()
    {
        var settings = ServiceSettings.Current;
        Assert.Equal(settings.VideoSupply, WatchAll());
        Advance(settings.VideoRefillSeconds / 2);
        Assert.False(AdvertNetwork.IsVideoAvailable);
        Advance(settings.VideoRefillSeconds / 2);
        Assert.Equal(1, WatchAll());
        Restart();
        // The clock moves on before the videos are initialized, so the supply has to follow from
        // the elapsed time. The half refill in 5.5 adds no video, which leaves 5.
        Time.Move(5.5 * settings.VideoRefillSeconds);
        AdvertNetwork.InitializeVideos();
        Assert.Equal(5, WatchAll());

        // Closes each video after 0.2 seconds and returns how many there were; one closed early is
        // used up all the same. A round takes at least 2.2 seconds, so refills must be much slower
        // than that or the loop would not end.
        int WatchAll()
        {
            for (int count = 0; ; count++)
            {
                Advance(2);
                if (!AdvertNetwork.IsVideoAvailable) return count;
                AdvertNetwork.ShowVideo();
                Advance(0.2);
                Tap(SceneObject.FindFirst<AdvertScreen>()!.Object.GetInChildren<Button>()!);
            }
        }
    }
}
