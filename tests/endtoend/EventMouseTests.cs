using System.Numerics;

namespace Tests;

/// <summary>A player who visits an event.</summary>
public class EventMouseTests : MouseTest
{
    static readonly Vector2 Entry = new(57, 115);

    /// <param name="units">On the first places.</param>
    static void Begin(PlayedGame game, string id, float secondsLeft, params int[] units) => Begin(game, bestCar: 6, () =>
    {
        EventManager.Instance!.Data.CurrentEventID = id;
        TimerManager.Instance!.Tm.CreateTimer(EventManager.TimerID, secondsLeft);
        var save = GameModeSaveData.GetSaveData(id);
        save.Economy.CurrentLastUnitLevelDiscovered = 4;
        for (int i = 0; i < units.Length; i++) save.Slots.GetOrCreateSlot(i, allowSave: true).Content = new UnitSO { Level = units[i] };
    });

    /// <summary>What nothing covers and nothing moves is as the artist drew it.</summary>
    [Theory]
    [InlineData("trucks", 0, 184, 100, 160)]
    [InlineData("pets", 20, 640, 84, 200)]
    public void The_world_of_an_event_looks_as_drawn(string id, int left, int top, int width, int height)
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, id, secondsLeft: 6000);
        game.Press(Entry);
        var target = Likeness.Target(id).Cut(left, top, width, height);
        game.Until(() => Likeness.Worst(game.Picture(720, 1280).Cut(left, top, width, height), target).Difference < 8, "the " + id);
    }

    [Fact]
    public void A_guest_leaves_its_pillow_and_meets_its_twin_from_the_lawn()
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

        bool IsBrown(int height) => Shows(height, static color => color is [> 150 and < 220, > 90 and < 170, < 130]);

        // The right end of the pillow is high while it is free.
        bool Shows(int height, Predicate<byte[]> isMeant) => Count(game, Area.At(288, height, 20, 12), isMeant) > 100;
    }

    [Fact]
    public void An_event_ends_with_a_summary_that_outlives_a_crash_and_is_paid_once()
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
        game.Until(() => Diamonds() == 20 + 30, "its diamonds");
        Thread.Sleep(3000); // a second pay would be in the save too
        game.Kill();
        Assert.Equal(20 + 30, Diamonds());

        double Diamonds() => Read(game.SaveFolder, static () => Currency.Instance!.GetCurrency(CurrencyID.Diamonds));

        // Dark blue in the place of water.
        bool ShowsCave() => Count(game, Area.At(20, 1110, 20, 30), static color => color is [< 60, < 90, > 70 and < 150]) > 400;
    }
}
