/*
 * Plays the built program in a real window with mouse and keys, and judges it by the colours in
 * its pictures and by its save. Where a test needs a certain state, it kills the game, opens the
 * same folder in the test process with Open, changes the state, leaves that run and starts the
 * game again. Read opens a copy instead, so it can be asked while the game runs. The state is
 * reached through static members, so it has to be used while such a run is open.
 */
using System.Numerics;
using Content;
using Engine;
using Framework.Persistence.Timers;
using Game.Meta.Events;
using Game.Model.Modes;
using Game.Model.Screens;
using Game.Model.Wallet;

namespace Tests;

/// <summary>The first minute of a new player, with the mouse in the real window.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public partial class MouseTests
{
    /// <summary>
    /// Pixels from the upper left corner, which fit only the 720 by 1280 window that the tests
    /// open. ShowsButton takes Close, Leave and Claim as the middle of a button, so these must
    /// match its real middle and not just lie on it.
    /// </summary>
    static readonly Vector2 Buy = new(360, 1230), First = new(230, 400), Second = new(490, 400), Third = new(230, 612), Fifth = new(360, 908),
        Close = new(360, 1130), Road = new(66, 700), RightRoad = new(654, 800), Sea = new(14, 1080), Leave = new(495, 747), Stay = new(225, 747),
        Claim = new(360, 990);

    /// <summary>
    /// Reaches from y 290 to 530, so it holds First and Second at 400 but not Third at 612.
    /// </summary>
    static readonly Area FirstRow = Area.At(110, 290, 500, 240);

    /// <summary>
    /// xUnit makes a new instance for each test, so this runs before each of them opens its window.
    /// </summary>
    public MouseTests() => OnScreen.RequireHand();

    [Fact]
    public void Cars_are_bought_merged_and_sent_out_and_outlive_a_crash()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.SkipLesson();
        game.Press(Buy);
        game.Press(Buy);
        game.Press(First, Second);
        game.Until(() => ShowsButton(game, Close), "the new car");
        game.Press(Close);
        game.Until(() => !ShowsButton(game, Close), "the island again");
        game.Press(Second, Road);
        // Two cars for 200 and 220 leave 580 of the first 1000 coins, and a lap brings 61.2. With
        // 641.2 coins, laps is 1; with 702.4 it is 2, which passes too, since the kill may come a
        // lap later. A part of a lap fails.
        const double left = 1000 - 200 - 220, lap = 9 * 6.8;
        game.Until(() => Read(game.SaveFolder).Coins > left, "pay for a lap");
        // After the kill the save stands still, so coins and board belong to the same moment.
        game.Kill();
        var (coins, board) = Read(game.SaveFolder);
        double laps = (coins - left) / lap;
        // One word for each place in order: a dot is an empty one, a number the level of a car,
        // and a star says that it is on the road. The merged car lies where the drag ended.
        Assert.Equal(". 2* . .", board);
        Assert.True(laps >= 0.999 && Math.Abs(laps - Math.Round(laps)) < 0.001, $"{coins} coins");

        game.StartAgain();
        WaitForIsland(game);
        // A press on the place of a car that is out calls it back, so the last board has a 2
        // without a star.
        game.Press(Second);
        Assert.False(game.IsGreeted); // he has skipped the lesson for good
        // The key goes to whichever window has the focus, so the game needs it first.
        game.Activate();
        PlayedGame.Hand("key", "Escape");
        game.Until(() => ShowsButton(game, Leave), "a question");
        game.Press(Buy); // the shade takes it
        game.Press(Leave);
        game.AssertLeft();
        // Had the press on Buy got through the shade, a box would be on the board as well.
        Assert.Equal(". 2 . .", Read(game.SaveFolder).Board);
    }

    [Fact]
    public void The_first_lesson_is_followed_interrupted_and_ended()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.Until(() => game.IsGreeted, "a robot");
        game.Press(Buy);
        game.Until(() => ShowsHand(game, FirstRow), "a hand at the box");
        PressUntil(game, First, () => Read(game.SaveFolder).Board == "1 . . .", "a car");
        game.Activate();
        PlayedGame.Hand("key", "Escape");
        game.Until(() => ShowsButton(game, Leave), "a question");
        game.Press(Stay);
        game.Until(() => !ShowsButton(game, Leave), "the island again");
        // The lesson wants the car on the road, so this move to a free place must change nothing.
        // The next drag starts at First again, and the board then has 1* in the first place.
        game.Press(First, Third);
        game.Press(First, RightRoad);
        game.Until(() => Read(game.SaveFolder).Board.Contains("1*"), "the car on the road");
        Assert.Equal("1* . . .", Read(game.SaveFolder).Board);
        game.Until(() => ShowsHand(game, Area.At(340, 1220, 120, 60)), "a hand at the buy control");
        game.Press(Buy);
        game.Until(() => Read(game.SaveFolder).Board.Contains('b'), "a second box");
        Thread.Sleep(700); // a box lands
        game.Press(Second, First);
        game.Until(() => ShowsButton(game, Close), "the new car");
        PressUntil(game, Close, () => !ShowsButton(game, Close), "the island again");
        game.Until(
            () =>
            {
                // The drag is repeated until the save has the car on the road, because one that
                // comes too early is lost.
                game.Press(First, Road);
                return Read(game.SaveFolder).Board.Contains("2*");
            },
            "the better car on the road");
        game.Until(() => !game.IsGreeted, "the island alone");
        game.Kill();
        Assert.Equal("2* . . .", Read(game.SaveFolder).Board);
        game.StartAgain();
        WaitForIsland(game);
        // Gives a lesson that wrongly starts again the time to show itself.
        Thread.Sleep(2000);
        Assert.False(game.IsGreeted);
    }

    [Fact]
    public void A_drag_goes_on_beside_a_second_button_and_beyond_the_window_but_not_behind_another_one()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.SkipLesson();
        game.Press(Buy);
        game.Press(Buy);

        // The right button is clicked while the left one holds the car. The drag must survive that
        // and end at Third.
        game.Hold(First, Third);
        PlayedGame.Hand("click", "--delay", "200", "3");
        PlayedGame.Release();

        // Here the focus goes to another window before the button is released, so the car must
        // stay at Third. If it were dropped on Second, the two would merge into a 2.
        game.Hold(Third, Second);
        game.TakeFocusAway();
        PlayedGame.Release();
        game.Activate();

        // x 900 lies to the right of the window, which is 720 wide; the release out there still
        // counts as the road.
        game.Press(Second, new(900, 700));
        game.Until(() => Read(game.SaveFolder).Board.Contains('*'), "a car on the road");
        game.Kill();
        Assert.Equal(". 1* 1 .", Read(game.SaveFolder).Board);
    }

    [Fact]
    public void Whoever_hesitates_is_shown_the_next_move()
    {
        Area buy = Area.At(340, 1220, 120, 60), board = Area.At(110, 290, 500, 500);
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.SkipLesson();
        game.Until(() => ShowsHand(game, buy), "a hand at the buy control");
        // Two purchases and a press on each of their places, so that two equal cars lie side by
        // side for the hand to show.
        foreach (var place in (Vector2[])[Buy, Buy, First, Second]) game.Press(place);
        game.Until(() => ShowsHand(game, FirstRow), "a hand that drags one car onto the other");

        // A button held down on the water counts as the player doing something, so the hand must
        // go and stay away until the release.
        game.Hold(Sea);
        game.Until(() => !ShowsHand(game, board), "no hand");
        // Each look waits for a picture newer than the question, so these are four different ones.
        for (int i = 0; i < 4; i++) Assert.False(ShowsHand(game, board));
        PlayedGame.Release();
        game.Until(() => ShowsHand(game, board), "the hand again");
    }

    [Fact]
    public void A_celebration_outlives_a_crash_and_is_paid_once()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        game.Kill();
        var run = Open(game.SaveFolder, DateTimeOffset.UtcNow);
        var mode = GameMode.Current!;
        // One merge is missing for the next level, so the merge below sets off the celebration.
        mode.Economy.AddPlayerXP(4);
        // The second car counts as found, so that merge does not discover a new one.
        mode.Economy.CurrentLastUnitLevelDiscovered = 2;
        for (int i = 0; i < 2; i++) mode.SlotContentManager.AddUnit(1);
        // The run has to be left before the game opens the same folder again.
        run.Leave();
        game.StartAgain();
        game.UntilLogged("loaded in");
        game.Until(() => ShowsHand(game, FirstRow), "a hand that merges two cars");
        game.Press(First, Second);
        game.Until(Celebrates, "a celebration");
        // The level must have reached the save before the kill, or there would be nothing to
        // celebrate after it.
        game.Until(() => Read(game.SaveFolder, static () => GameMode.Current!.Economy.GetPlayerLevel()) == 2, "a new level in its save");
        game.Kill();
        // Still the first 1000 coins: the celebration has been seen, but not paid.
        Assert.Equal(1000, Read(game.SaveFolder).Coins);

        game.StartAgain();
        game.Until(Celebrates, "it again");
        PressUntil(game, Sea, () => !Celebrates(), "its end");
        game.Until(() => Read(game.SaveFolder).Coins > 1000, "what it brings");
        Thread.Sleep(3000); // a second pay would be in the save too
        game.Kill();
        // 1000 and one reward of 600; a second one would make it 2200.
        Assert.Equal(1600, Read(game.SaveFolder).Coins);

        // By its violet star.
        bool Celebrates() => Count(game, Area.At(270, 270, 180, 180), static color => color is [> 120 and < 200, < 110, > 220]) > 2000;
    }

    [Fact]
    public void The_fifth_place_is_paid_built_and_collected()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 2, static () =>
        {
            var player = GameMode.Current!.SaveData.Economy;
            // The reward for level 2 is marked as given, so no celebration covers the island and
            // its coins do not disturb the sums.
            player.PlayerLevel = player.LastPlayerLevelRewardedFor = 2;
        });
        // The place costs 300 of the 1000 coins. The exact 700 also shows that repeated presses do
        // not pay twice.
        PressUntil(game, Fifth, () => Read(game.SaveFolder).Coins == 700, "the digger");
        PressUntil(game, Fifth, () => CountPlaces() == 5, "a new place");
        game.Kill();
        Assert.Equal((700, 5), (Read(game.SaveFolder).Coins, CountPlaces()));

        // The board has one word for each place, so ". 2* . ." counts as four.
        int CountPlaces() => Read(game.SaveFolder).Board.Split(' ').Length;
    }

    [Fact]
    public void Pay_for_ten_minutes_away_outlives_a_crash_and_comes_once()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.UntilLogged("loaded in");
        game.Kill();
        // This run's clock stands ten minutes back, so the game finds a save that was left that
        // long ago.
        var run = Open(game.SaveFolder, DateTimeOffset.UtcNow.AddMinutes(-10));
        var mode = GameMode.Current!;
        mode.Economy.CurrentLastUnitLevelDiscovered = 4;
        for (int i = 0; i < 2; i++) mode.SlotContentManager.AddUnitToSlot(4, mode.SlotManager.Slots[i])!.IsEarning = true;
        run.Leave();
        game.StartAgain();
        game.Until(Offers, "an offer");
        // Killed with the offer open, so it must still be there at the next start although hardly
        // any time has passed since.
        game.Kill();

        game.StartAgain();
        game.Until(Offers, "it again");
        PressUntil(game, Claim, () => !Offers(), "its end");
        game.Until(() => Read(game.SaveFolder).Coins >= 1000 + 80 * 600 * 0.2, "the pay");
        Thread.Sleep(3000); // a second one would be in the save too
        game.Kill();
        // 80 × 600 × 0.2 is 9,600 for the ten minutes, so at least 10,600 coins. Up to 4,800 more
        // are allowed for what the cars earn meanwhile, which ends at 15,400. A second pay would
        // lead to at least 20,200.
        Assert.InRange(Read(game.SaveFolder).Coins, 1000 + 80 * 600 * 0.2, 1000 + 80 * 600 * 0.2 + 80 * 60);

        game.StartAgain();
        game.UntilLogged("loaded in");
        Thread.Sleep(3000);
        Assert.False(Offers());

        bool Offers() => ShowsButton(game, Claim);
    }

    /// <summary>With a save that is that far.</summary>
    static void Begin(PlayedGame game, int bestCar, Action prepare)
    {
        game.UntilLogged("loaded in");
        // The game must be gone before its folder is opened here, or two runs would write the same
        // save.
        game.Kill();
        var run = Open(game.SaveFolder, DateTimeOffset.UtcNow);
        GameMode.Current!.Economy.CurrentLastUnitLevelDiscovered = bestCar;
        TimerManager.Find()!.CreateTimer(EventManager.TimerID, 1e6f); // no event announces itself
        // Comes after the values above, so a test can replace them, and before the run is left,
        // while the static members still lead to it.
        prepare();
        run.Leave();
        game.StartAgain();
        WaitForIsland(game);
    }

    /// <summary>For what does not take a press from the first moment on.</summary>
    static void PressUntil(PlayedGame game, Vector2 place, Func<bool> condition, string what) => game.Until(
        () =>
        {
            // Presses before it looks, so there is at least one press and another after each
            // failed look. Fit only for places where one press too many does no harm.
            game.Press(place);
            return condition();
        },
        what);

    /// <summary>A green one with its middle there, by its left end, where it has no letters.</summary>
    static bool ShowsButton(PlayedGame game, Vector2 middle) =>
        Count(game, Area.At(middle.X - 120, middle.Y - 30, 24, 60), static color => color is [> 110 and < 210, > 190, < 110]) > 1000;

    /// <summary>By its red sleeve.</summary>
    static bool ShowsHand(PlayedGame game, Area area) => Count(game, area, static color => color is [0xFF, 0x5A, 0x5F]) > 100;

    /// <param name="area">Counts from the upper left corner.</param>
    static int Count(PlayedGame game, Area area, Predicate<byte[]> isMeant)
    {
        // As y counts downwards here, the area's Bottom, its smaller y, is the upper edge of the
        // cut.
        var picture = game.Picture(720, 1280).Cut((int)area.Left, (int)area.Bottom, (int)area.Size.X, (int)area.Size.Y);
        // A pixel has four bytes, of which the first three are red, green and blue. A button's
        // strip of 24 by 60 has 1,440 pixels, and ShowsButton wants more than 1,000 of them green.
        return picture.Pixels.Chunk(4).Count(pixel => isMeant(pixel[..3]));
    }

    /// <summary>Until the loading picture has gone, nobody can press anything.</summary>
    static void WaitForIsland(PlayedGame game) =>
        game.Until(() => Count(game, Area.At(660, 44, 1, 1), static color => color is [> 100 and < 116, > 72 and < 88, > 190 and < 208]) == 1, "the gear");

    static (double Coins, string Board) Read(string saves) => Read(saves, static () => (
        Currency.Instance!.GetCurrency(CurrencyID.Coins),
        string.Join(' ', GameMode.Current!.SlotManager.Slots.Select(place => BoardTest.Describe(place.Data.Content)))));

    /// <summary>As the game would find it if it started now, on a clock that stands too early for any pay for the time away.</summary>
    static T Read<T>(string saves, Func<T> read)
    {
        string copy = Directory.CreateDirectory(Path.Combine(saves, "copy")).FullName;
        // Opening a copy keeps this run from writing into the save of a game that may be running.
        foreach (string file in Directory.GetFiles(saves, "*.dat")) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)), overwrite: true);
        using var run = Open(copy, DateTimeOffset.UnixEpoch);
        // The run is closed as soon as this returns, so read should hand out plain values and not
        // objects of the game.
        return read();
    }

    /// <summary>For a player who has had all lessons.</summary>
    static Run Open(string saves, DateTimeOffset time)
    {
        // The caller owns the run and has to leave or dispose of it.
        var run = new Run(new() { DataFolder = saves, Content = [GameStart.Assembly], Time = new HandTime(time) });
        GameStart.Begin();
        while (SceneObject.First<MainScreenController>() is not { Ready: true }) run.Step();
        // Only after the main screen is ready, as the lessons belong to the game that has been
        // loaded by then.
        WholeGameTest.LearnEverything();
        return run;
    }
}
