namespace Tests;

/// <summary>A player whose next car leads beyond the sea.</summary>
public class JourneyMouseTests : MouseTest
{
    [Fact]
    public void The_seventh_car_leads_to_the_desert_for_good()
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
        PressUntil(game, Sea, () => ShowsSand(game), "the desert"); // behind the map, a banner and the celebration of a level
        game.Kill();

        game.StartAgain();
        game.UntilLogged("loaded in");
        PressUntil(game, Sea, () => ShowsSand(game), "the desert again"); // behind the celebration of a level
    }

    /// <summary>In the place of water.</summary>
    static bool ShowsSand(PlayedGame game) => Count(game, Area.At(20, 1090, 20, 40), static color => color[0] > color[2] + 50) > 600;
}
