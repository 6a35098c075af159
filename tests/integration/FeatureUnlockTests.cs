/*
 * Starts the whole game and checks when the banner of a new feature appears, what it looks like
 * and what it waits for. Unlock creates a feature button on the canvas and starts its animation,
 * then the tests advance frames and read the one shared banner through Banner and IsShown. Start
 * must come first, because Unlock needs a canvas that already exists. Press closes a banner, and
 * the frames after it give the button time to appear and the next banner time to open.
 */
using System.Globalization;

namespace Tests;

public class FeatureUnlockTests : WholeGameTest
{
    static FeatureUnlockAnim Banner => FeatureUnlockAnim.Instance!;
    static bool IsShown => Banner.Content.Active;

    /// <summary>Clicks at a fixed position on the screen.</summary>
    void Press()
    {
        // The press and the release are fed in separate frames, so the game sees two pointer
        // states. One call therefore advances two frames.
        foreach (bool isDown in (bool[])[true, false])
        {
            Pointer.Feed(new(100, 100), isDown);
            Frame();
        }
    }

    /// <summary>
    /// The new object is both the button that the banner flies to and the thing hidden until then,
    /// so a test can follow the progress by its scale: 0 while hidden, 1 once the animation has
    /// ended. The preset is returned to give access to this object.
    /// </summary>
    static FeatureUnlockPreset Unlock(string name, FeatureUnlockAnimLayoutPreset? layout = null)
    {
        var target = new SceneObject(name, Rect.Centre(100, 100, 200, -400)) { new Image() };
        SceneObject.FindFirst<Canvas>()!.Object.Add(target);
        var preset = new FeatureUnlockPreset
        {
            FeatureName = name,
            FeatureIconFallback = Sprite.Empty,
            FlyInTarget = target,
            HideTargetUntilAnimFinished = true,
            LayoutPresetOverride = layout,
        };
        preset.Animate();
        return preset;
    }

    [Fact]
    public void Banners_of_new_features_appear_one_after_another_and_each_waits_for_a_click()
    {
        Start();
        FeatureUnlockPreset first = Unlock("shop"), second = Unlock("turbo");
        // Both buttons are hidden at once, even the second one, whose banner is still queued.
        Assert.Equal((0f, 0f), (first.FlyInTarget.LocalScale.X, second.FlyInTarget.LocalScale.X));
        Frame(30);
        Assert.Equal((true, "shop"), (IsShown, Banner.Title.Term));
        Press();
        Frame(15);
        // One click finishes only the first feature. The second button stays hidden until its own
        // banner has been clicked away.
        Assert.Equal((1f, 0f), (first.FlyInTarget.LocalScale.X, second.FlyInTarget.LocalScale.X));
        Frame(30);
        Assert.Equal((true, "turbo"), (IsShown, Banner.Title.Term));
        Press();
        Frame(15);
        Assert.Equal((false, 1f), (IsShown, second.FlyInTarget.LocalScale.X));
    }

    [Fact]
    public void A_custom_layout_of_one_feature_banner_does_not_affect_the_next_banner()
    {
        Start();
        // Height 300 and scale 0.5 differ from the default values 40, 222 and 21 at scale 1, so a
        // part that keeps the custom layout would show up in the second description.
        UiRectSnapshot small = new(Rect.Centre(100, 50, 0, 300)) { Scale = new(0.5f) };
        Unlock("shop", new() { BgBar = small, Icon = small, Title = small, Subtitle = small, Glow = small, SubtitleActive = false });
        Unlock("turbo");
        Frame(30);
        Assert.Equal("shop: 300 0.5, 300 0.5, 300 0.5, False", Describe());
        Press();
        // These 45 frames cover both the closing of the first banner and the arrival of the
        // second.
        Frame(45);
        Assert.Equal("turbo: 40 1, 222 1, 21 1, True", Describe());

        // The invariant culture keeps the point in "0.5"; a culture with a decimal comma would
        // break the comparison.
        static string Describe() => string.Create(CultureInfo.InvariantCulture,
            $"{Banner.Title.Term}: {Seen(Banner.BgBar)}, {Seen(Banner.Icon.Object)}, {Seen(Banner.Title.Object)}, {Banner.Subtitle.Object.Active}");

        static string Seen(SceneObject part) =>
            string.Create(CultureInfo.InvariantCulture, $"{part.AnchoredPosition.Y:0.#} {part.LocalScale.X:0.##}");
    }

    [Fact]
    public void The_button_of_each_feature_appears_when_the_car_that_unlocks_it_is_discovered()
    {
        Start();
        for (int car = 2; car <= 8; car++)
        {
            Discover(car);
            if (SceneObject.FindFirst<SpeedUpButton>() != null) Log.Add($"turbo {car}");
            if (SceneObject.FindFirst<ShopButton>() != null) Log.Add($"shop {car}");
            if (SceneObject.FindFirst<AutoMergeButtonController>() != null) Log.Add($"hand {car}");
            if (SceneObject.FindFirst<TimePotionIconDisplay>() != null) Log.Add($"potions {car}");
        }
        // A button that has appeared is logged again for each later car, so only the first entry
        // of each name counts: "turbo 3" stays and "turbo 4" is dropped.
        Assert.Equal("turbo 3 shop 4 hand 6 potions 8", string.Join(' ', Log.DistinctBy(entry => entry.Split(' ')[0])));
    }

    [Fact]
    public void The_banner_of_a_new_feature_waits_until_the_level_up_pop_up_has_disappeared()
    {
        Start();
        Mode.Economy.AddPlayerXP(5);
        var popUp = SceneObject.FindFirst<LevelUpPopUp>()!;
        // The feature is unlocked only once the pop-up can be closed, so the banner is requested
        // while the pop-up is fully open.
        Until(() => popUp.GetInChildren<Button>() is { CanBePressed: true });
        Unlock("shop");
        Tap(popUp.GetInChildren<Button>()!);
        Until(() => IsShown);
        Assert.Null(popUp.GetInChildren<Button>());
    }

    /// <summary>A banner that appeared during the video would be closed by the click that closes the video.</summary>
    [Fact]
    public void Windows_and_banners_and_level_up_pop_ups_wait_for_the_end_of_a_video_and_appear_one_by_one()
    {
        Start();
        Until(() => AdvertNetwork.IsVideoAvailable);
        AGame.Service<IAds>()!.ShowRewardedVideoIfReady("shop");
        Mode.Economy.AddPlayerXP(5);
        Unlock("shop");
        UnitorGame.WindowExt!.EnqueuePopUp(WindowID.PlayerProfile);
        // The requests were made in the order level-up, banner, window, but the expected order
        // differs, so it cannot come from the queueing alone. The loop watches for 20 seconds in
        // steps of 0.1.
        for (int i = 0; i < 200; i++, Advance(0.1))
        {
            // Two things seen at once give an entry such as "window+banner", which makes the final
            // comparison fail.
            string seen = string.Join('+', Seen());
            if (seen != "" && seen != Log.LastOrDefault()) Log.Add(seen);
            if (seen == "window") UnitorGame.WindowMgr!.CloseAllWindows();
            else TapInterruptionAway();
        }
        Assert.Equal("video window banner level-up", TakeLog());

        static IEnumerable<string> Seen()
        {
            if (AGame.Service<IAds>()!.IsVideoPlaying) yield return "video";
            if (UnitorGame.WindowMgr!.OpenedWindows.Count > 0) yield return "window";
            if (IsShown) yield return "banner";
            if (SceneObject.FindFirst<LevelUpPopUp>()!.IsSeen) yield return "level-up";
        }
    }

    [Fact]
    public void A_feature_banner_waits_until_no_window_is_open_and_closes_even_if_the_feature_button_is_destroyed()
    {
        Start();
        var window = UnitorGame.WindowMgr!.OpenWindowOnRoot(ConfirmationWindows.BeforeLeaving, ConfirmationWindows.Leave);
        var preset = Unlock("shop");
        Frame(30);
        // In the other tests, 30 frames are enough for a banner to appear, so its absence here is
        // due to the window.
        Assert.False(IsShown);
        window!.WindowController.CloseWindow();
        Frame(30);
        Assert.True(IsShown);
        preset.FlyInTarget.Destroy();
        Press();
        Frame(15);
        Assert.False(IsShown);
        // A hidden banner alone would not prove that its sequence has ended after losing its
        // target.
        Assert.False(AGame.Service<ISequencer>()!.IsPlaying);
    }
}
