/*
 * Starts the simulated game under good and bad conditions and checks what the player can see and
 * do while it loads or changes screens. The first test calls GameStart.Begin itself and polls a
 * table of stage checks once per frame, writing the name of each newly reached stage to the
 * inherited Log, whose order is then compared with the table. The other tests begin either the
 * same way or with the inherited Start, then look at the wallet, the device settings or the
 * loading overlay. Conditions that affect loading have to be set up before the start.
 */
namespace Tests;

public class StartTests : WholeGameTest
{
    /// <summary>The stages of a start in their order, each with a check whether the game has reached it.</summary>
    static readonly (string Name, Func<bool> IsThere)[] Steps =
    [
        ("loading picture", () => SceneObject.FindFirst<UnitorGameLoader>() != null),
        ("saves", () => SaveData.IsLoaded),
        ("remote values", () => RemoteConfigFetcher.HasEnded),
        ("wallet", () => Currency.Instance is { IsInitialized: true }),
        ("mode", () => GameMode.Current != null),
        ("screen", () => UnitorGame.ScreenMgr?.CurrentScreenID == ScreenIDs.MAIN_SCREEN),
        ("end", () => UnitorGameLoader.IsFinished),
    ];

    [Theory]
    [InlineData("nothing")]
    [InlineData("slow files")]
    [InlineData("slow network")]
    [InlineData("no network")]
    [InlineData("failed fetch")]
    [InlineData("spoilt files")]
    [InlineData("no preloading")]
    public void The_loading_stages_of_the_game_keep_their_order_even_if_files_or_the_network_are_slow_or_broken(string condition)
    {
        // The value is pasted into the JSON text below, so "no network" can add a second property:
        // the result is { "checkSeconds": 0, "fetchSeconds": 0, "online": false }.
        string network = condition switch { "slow network" => "5", "no network" => "0, \"online\": false", _ => "0" };
        WriteServiceSettings($"{{ \"checkSeconds\": 0, \"fetchSeconds\": {network} }}");
        if (condition == "failed fetch") RemoteConfigClient.Next = Outcome.Failed;
        if (condition == "no preloading") ScreenManager.PreloadUserTurnedOn = false;
        if (condition == "spoilt files")
            foreach (string name in new[] { "appdata", "curr", "mainecostate", "mainslotdata" })
                File.WriteAllText(Path.Combine(Folder, name + ".dat"), "spoilt");

        GameStart.Begin();
        var disk = (OnTheSpot)Run.Options.Workers;
        // 600 frames of 1/60 second allow ten simulated seconds, enough for the slow fetch of 5.
        // If a stage is never reached, the loop just ends and the comparison of the names fails.
        for (int frame = 0; Log.Count < Steps.Length && frame < 600; frame++)
        {
            Advance(1 / 60.0);
            // Once the wallet object exists, the disk is released for only one frame in a hundred
            // (99, 199 and so on), so file work started after that point gets at most six chances
            // within the limit.
            if (condition == "slow files") disk.IsBusy = Currency.Instance != null && frame % 100 != 99;
            // Stages first seen in the same frame are logged in table order, so the test fails
            // only if a later stage is reached in an earlier frame than one before it.
            foreach (var (name, isThere) in Steps)
                if (!Log.Contains(name) && isThere()) Log.Add(name);
            if (condition == "nothing") Assert.InRange(frame, 0, 60);
        }
        Assert.Equal(Steps.Select(step => step.Name), Log);
        Until(() => SceneObject.FindFirst<UnitorGameLoader>() == null);
        Assert.Equal((1000, 1), (Coins, SaveData.AppData.AppOpenCount));
    }

    [Fact]
    public void The_first_car_can_be_bought_while_the_change_to_the_main_screen_still_runs()
    {
        GameStart.Begin();
        Until(() => UnitorGameLoader.IsFinished && SceneObject.FindFirst<UnitorGameLoader>() == null);
        Buy();
        // A next screen that is still set proves that the purchase happened during the change, not
        // after it.
        Assert.NotNull(UnitorGame.ScreenMgr!.NextScreenName);
        Assert.True(Coins < 1000);
    }

    [Fact]
    public void Saved_settings_for_sound_and_music_and_frame_rate_apply_after_a_restart()
    {
        Start();
        Assert.Equal((false, false, 60), (Sound.Muted, Music.Muted, Device.FrameRate));
        var app = SaveData.AppData;
        app.SoundsEnabled = app.MusicEnabled = false;
        app.LowFPSModeEnabled = true;
        Restart();
        Start();
        Assert.Equal((true, true, 30), (Sound.Muted, Music.Muted, Device.FrameRate));
    }

    [Fact]
    public void No_button_can_be_pressed_while_the_game_changes_to_another_game_screen()
    {
        Start();
        Frame();
        var overlay = SceneObject.FindFirst<LoadingOverlay>()!.Get<CanvasGroup>()!;
        Assert.Equal((0, false), (overlay.Alpha, overlay.BlocksPointer));
        // a change to a screen that does not exist ends at once, so the loading overlay does not block clicks
        foreach (var (screen, blocks) in new[] { (ScreenIDs.MAIN_SCREEN, true), ("Nowhere", false) })
        {
            UnitorGame.ScreenMgr!.ChangeScreen(screen);
            // Loading starts and finishes around a single frame, so the overlay stays transparent,
            // and whether it still blocks clicks depends only on the screen change requested
            // above.
            LoadingOverlay.StartLoading();
            Frame();
            LoadingOverlay.FinishLoading();
            Assert.Equal((0, blocks), (overlay.Alpha, overlay.BlocksPointer));
            Until(() => !overlay.BlocksPointer);
        }
        ExpectFault("There is no screen \"Nowhere\"");
    }

    [Fact]
    public void The_loading_overlay_becomes_visible_only_if_the_change_to_another_game_screen_takes_longer_than_a_second()
    {
        Start();
        var overlay = SceneObject.FindFirst<LoadingOverlay>()!.Get<CanvasGroup>()!;
        LoadingOverlay.StartLoading();
        Advance(0.9);
        Assert.Equal((0, true), (overlay.Alpha, overlay.BlocksPointer));
        // 1.4 seconds have now passed since loading began, which covers the one-second delay and
        // the whole fade to full opacity.
        Advance(0.5);
        Assert.Equal(1, overlay.Alpha);
        LoadingOverlay.FinishLoading();
        // Clicks get through as soon as loading finishes, while the picture may still be fading
        // out.
        Assert.False(overlay.BlocksPointer);
        Advance(0.5);
        Assert.Equal(0, overlay.Alpha);
    }
}
