using System.Numerics;

namespace Tests;

/// <summary>Tests the game's limited-time events in the real program.</summary>
public class EventMouseTests : MouseTest
{
    static readonly Vector2 Entry = new(57, 115);

    /// <summary>Restarts the game with an open event.</summary>
    /// <param name="units">The levels of the units in the event's first slots.</param>
    static void Begin(PlayedGame game, string id, float secondsLeft, params int[] units) => Begin(game, bestCar: 6, () =>
    {
        EventManager.Instance!.Data.CurrentEventID = id;
        TimerManager.Instance!.Tm.CreateTimer(EventManager.TimerID, secondsLeft);
        var save = GameModeSaveData.GetSaveData(id);
        save.Economy.CurrentLastUnitLevelDiscovered = 4;
        for (int i = 0; i < units.Length; i++) save.Slots.GetOrCreateSlot(i, allowSave: true).Content = new UnitSO { Level = units[i] };
    });

    /// <summary>Compares only a part of the screen in which nothing moves or covers the scenery.</summary>
    [Theory]
    [InlineData("trucks", 0, 184, 100, 160)]
    [InlineData("pets", 20, 640, 84, 200)]
    public void The_scenery_of_an_event_looks_like_the_artists_picture(string id, int left, int top, int width, int height)
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, id, secondsLeft: 6000);
        game.Press(Entry);
        var target = Likeness.Target(id).Crop(left, top, width, height);
        game.Until(() => Likeness.Compare(game.TakeScreenshot(720, 1280).Crop(left, top, width, height), target).Difference < 8, "the " + id);
    }

    [Fact]
    public void A_dropped_pet_returns_to_its_pillow_but_merges_if_dragged_towards_an_equal_pet()
    {
        Vector2 lawn = new(622, 400);
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, "pets", secondsLeft: 6000, 1, 1);
        game.Press(Entry);
        game.Until(() => IsBrown(418) && !IsBrown(382), "a cat on its pillow");
        game.Hold(First, First - new Vector2(0, 120));
        game.Until(() => IsBrown(382), "the pillow without the cat");
        game.Release();
        game.Until(() => IsBrown(418) && !IsBrown(382), "the cat on it again");
        game.Press(First, lawn);
        game.Until(() => Shows(382, static color => color is [> 230, < 190, > 140]), "a pink pillow, which is nobody's");

        bool IsBrown(int top) => Shows(top, static color => color is [> 150 and < 220, > 90 and < 170, < 130]);

        // In this event, each slot looks like a pillow, which sinks under a pet. The right end of the first pillow is 382 pixels below the
        // top of the window while the pillow is empty, and 418 pixels while a pet sits on it.
        bool Shows(int top, Predicate<byte[]> matches) => CountPixels(game, Area.At(288, top, 20, 12), matches) > 100;
    }

    [Fact]
    public void The_reward_window_of_a_finished_limited_time_event_opens_again_after_a_crash_and_pays_its_reward_once()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, "gems", secondsLeft: 60);
        game.Press(Entry);
        game.Until(ShowsCave, "the mine");
        game.Until(() => ShowsButton(game, Claim), "the summary");
        game.Kill();

        game.StartAgain();
        game.Until(() => ShowsButton(game, Claim), "it again");
        PressUntil(game, Claim, () => !ShowsButton(game, Claim), "its end");
        game.Until(() => Diamonds(game) == 20 + 30, "its diamonds");
        Thread.Sleep(3000); // time in which the game would save a second payment, if it made one by mistake
        game.Kill();
        Assert.Equal(20 + 30, Diamonds(game));

        // Whether the event's landscape is visible: a mine, which is dark blue where the main mode shows water.
        bool ShowsCave() => CountPixels(game, Area.At(20, 1110, 20, 30), static color => color is [< 60, < 90, > 70 and < 150]) > 400;
    }
}
