using System.Numerics;

namespace Tests;

/// <summary>A player who is about to find the fifth car, or has just done so.</summary>
public class QuestMouseTests : MouseTest
{
    static readonly Vector2 Quests = new(656, 1208), ClaimFirst = new(550, 378);

    [Fact]
    public void The_fifth_car_opens_the_quests_before_the_players_eyes()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 4, static () =>
        {
            for (int i = 0; i < 2; i++) GameMode.Current!.SlotContentManager.AddUnitToSlot(4, GameMode.Current.SlotManager.Slots[i]);
        });
        Assert.False(ShowsQuests(game));
        game.Press(First, Second);
        game.Until(() => ShowsButton(game, Close), "the new car");
        PressUntil(game, CloseEnd, () => !ShowsButton(game, Close), "its end"); // one press more would take the banner away unseen
        game.Until(() => ShowsBanner(game), "a banner");
        PressUntil(game, Sea, () => !ShowsBanner(game), "its end");
        game.Until(() => ShowsQuests(game), "the way to the quests");
        game.Kill();

        game.StartAgain();
        WaitForIsland(game);
        game.Until(() => ShowsQuests(game), "it again");
        Thread.Sleep(2000);
        Assert.False(ShowsBanner(game));
    }

    [Fact]
    public void Five_quick_clicks_claim_a_quest_once()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 5, static () => { });
        double before = Diamonds(game);
        game.Press(Quests);
        game.Until(() => ShowsButton(game, ClaimFirst), "the first quest");
        game.Press(ClaimFirst);
        game.Hand("click", "--repeat", "4", "--delay", "30", "1");
        game.Until(() => !ShowsButton(game, ClaimFirst), "its end");
        game.Kill();
        Assert.Equal(before + 5, Diamonds(game));
    }

    /// <summary>By the yellow left edge of the button, which is grey before.</summary>
    static bool ShowsQuests(PlayedGame game) =>
        Count(game, Area.At(610, 1180, 10, 50), static color => color is [> 230, > 150 and < 230, < 120]) > 300;

    /// <summary>By its violet band over the sea.</summary>
    static bool ShowsBanner(PlayedGame game) =>
        Count(game, Area.At(0, 560, 10, 60), static color => color is [> 70 and < 140, > 40 and < 100, > 130]) > 500;
}
