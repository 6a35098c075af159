namespace Tests;

/// <summary>Tests how the screen looks in the main mode and in events, and after a change from one to the other.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class ModePictureTests : WholeGameTest
{
    public ModePictureTests() => OnScreen.Require();

    [Fact]
    public void An_event_has_its_own_scenery_and_money_and_progress_and_does_not_change_the_main_mode()
    {
        using var window = new GameWindow(720, 1280);
        Start();
        Currency.Instance!.SetCurrency(new(CurrencyID.Coins, 5000 - 600)); // the reward for player level 2 brings the missing 600
        GainLevel();
        var (day, before) = (window.Draw(Run), Describe());
        Assert.Equal("2 0/10 5,000", Hud);

        MainScreenController.ChangeMode(GameModes.Event);
        Advance(0.3);
        var splash = window.Draw(Run);
        Mode.MainCanvas.Enabled = false;
        Assert.True(Likeness.Compare(splash, window.Draw(Run, seconds: 0)).Difference == 0, "The splash does not cover the screen.");
        Mode.MainCanvas.Enabled = true;
        Until(() => SceneObject.FindFirst<MainScreenController>()!.Ready);
        Assert.All(Scenery(day).Zip(Scenery(window.Draw(Run))), pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.Equal("1 0/5 1,000", Hud);
        Assert.Contains(Describe(), thing => thing.Shown == Mine.Money.Value.NormalSprite);
        Mode.Economy.AddPlayerXP(3);

        Change(GameModes.Main);
        Assert.Equal(before, Describe());
        Assert.Equal(Scenery(day), Scenery(window.Draw(Run)));
        Close();
        Assert.True(File.Exists(Path.Combine(Folder, "gemsecostate.dat")) && File.Exists(Path.Combine(Folder, "mainecostate.dat")));
    }

    [Fact]
    public void Two_events_with_the_same_game_mode_have_separate_skins_and_progress()
    {
        using var window = new GameWindow(720, 1280);
        Start();
        var day = window.Draw(Run);
        Change(GameModes.Event);
        Mode.Economy.AddPlayerXP(3);
        var dawn = Skins.Complete(new GameModeSkin
        {
            EventGameModePrefix = "dawn",
            MultiTemplatesDefinition = Landscapes.All,
            PrimaryCurrencySkin = Currencies.Coins,
            Elements = Skins.Elements(Sprites.LevelPill, Sprites.FinishLine, WorldArt.Home["place"]),
            UnitSkins = Skins.Cars.Value.UnitSkins,
        });
        GameModes.Event.Value.GameModeSkin = dawn;
        Change(GameModes.Event);
        Assert.Equal(Scenery(day), Scenery(window.Draw(Run)));
        Assert.Equal((1, 0), (Mode.Economy.GetPlayerLevel(), Mode.Economy.PlayerLevelXP));
    }

    static string Hud => string.Join(" ", new[] { "Experience/Level", "Experience/Progress", "Amount/Amount" }
        .Select(name => SceneObject.FindAll<Label>().Single(label => label.Object.Path.EndsWith(name, StringComparison.Ordinal)).Text));

    void GainLevel()
    {
        Mode.Economy.AddPlayerXP(5);
        Until(() => LevelUpButton.CanBePressed);
        Tap(LevelUpButton);
        Advance(4);
    }

    /// <summary>Returns the text or sprite, and the colour, of each graphic on the game screen except for the background.</summary>
    static List<(string Path, object? Shown, Color Color)> Describe() =>
    [
        .. from graphic in SceneObject.FindAll<Graphic>()
        where graphic.Object.Path.StartsWith("MainScreen/Game/", StringComparison.Ordinal)
        where !graphic.Object.Path.Contains("/Background/", StringComparison.Ordinal) // left out, because the background changes with the time of day
        orderby graphic.Object.Path // sorted, because graphics that were removed and added again would otherwise come last
        select (graphic.Object.Path, graphic is Label label ? label.Text : (object?)(graphic as Image)?.Sprite, graphic.Color),
    ];

    /// <summary>
    /// Returns the colours of the ground, the island, the road and the board, each at a point that no other part of the main screen covers.
    /// </summary>
    static IEnumerable<int> Scenery(Bitmap shown) =>
        from place in new (int X, int Y)[] { (4, 150), (14, 640), (50, 500), (113, 330) }
        let at = (place.Y * shown.Width + place.X) * 4
        select shown.Pixels[at] << 16 | shown.Pixels[at + 1] << 8 | shown.Pixels[at + 2];
}
