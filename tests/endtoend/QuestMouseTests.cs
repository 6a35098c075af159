using System.Numerics;

namespace Tests;

/// <summary>Tests in the real program how quests are unlocked and claimed.</summary>
public class QuestMouseTests : MouseTest
{
    static readonly Vector2 Quests = new(656, 1208), ClaimFirst = new(550, 378);

    [Fact]
    public void The_fifth_car_unlocks_the_quests_and_their_banner_appears_only_once()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 4, static () =>
        {
            for (int i = 0; i < 2; i++) GameMode.Current!.SlotContentManager.AddUnitToSlot(4, GameMode.Current.SlotManager.Slots[i]);
        });
        Assert.False(ShowsQuests(game));
        game.Press(First, Second);
        game.Until(() => ShowsButton(game, Close), "the new car");
        // Clicks only until the window has closed, because another click would close the banner that follows.
        PressUntil(game, RightEndOfClose, () => !ShowsButton(game, Close), "its end");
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
    public void Five_quick_clicks_on_a_completed_quest_pay_its_reward_once()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        Begin(game, bestCar: 5, static () => { });
        double before = Diamonds(game);
        game.Press(Quests);
        game.Until(() => ShowsButton(game, ClaimFirst), "the first quest");
        game.Press(ClaimFirst);
        game.RunXdotool("click", "--repeat", "4", "--delay", "30", "1");
        game.Until(() => !ShowsButton(game, ClaimFirst), "its end");
        game.Kill();
        Assert.Equal(before + 5, Diamonds(game));
    }

    /// <summary>Whether the quests are unlocked, recognised by the left edge of their button: it turns from grey to yellow.</summary>
    static bool ShowsQuests(PlayedGame game) =>
        CountPixels(game, Area.At(610, 1180, 10, 50), static color => color is [> 230, > 150 and < 230, < 120]) > 300;

    /// <summary>
    /// Whether the banner for an unlocked feature is visible, recognised by its violet stripe, which reaches the left edge of the window.
    /// </summary>
    static bool ShowsBanner(PlayedGame game) =>
        CountPixels(game, Area.At(0, 560, 10, 60), static color => color is [> 70 and < 140, > 40 and < 100, > 130]) > 500;
}
