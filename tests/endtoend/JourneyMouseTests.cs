namespace Tests;

/// <summary>Tests in the real program how a new car opens another landscape.</summary>
public class JourneyMouseTests : MouseTest
{
    [Fact]
    public void The_seventh_car_unlocks_the_desert_landscape_which_is_still_shown_after_a_restart()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 6, static () =>
        {
            for (int i = 0; i < 2; i++) GameMode.Current!.SlotContentManager.AddUnitToSlot(6, GameMode.Current.SlotManager.Slots[i]);
        });
        Assert.False(ShowsSand(game));
        game.Press(First, Second);
        game.Until(() => ShowsButton(game, Close), "the new car");
        game.Press(Close);
        PressUntil(game, Sea, () => ShowsSand(game), "the desert"); // a click closes the level-up pop-up, which covers the desert
        game.Kill();

        game.StartAgain();
        game.UntilLogged("loaded in");
        PressUntil(game, Sea, () => ShowsSand(game), "the desert again"); // the level-up pop-up can return and cover the desert until a click closes it
    }

    /// <summary>Whether the desert is visible, recognised by sand where the island has water.</summary>
    static bool ShowsSand(PlayedGame game) => CountPixels(game, Area.At(20, 1090, 20, 40), static color => color[0] > color[2] + 50) > 600;
}
