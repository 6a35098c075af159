/*
 * Plays the real game through its window at 720 × 1280: each test starts its own PlayedGame, sends
 * mouse and key input, and polls the save file or screenshots until the expected state appears.
 * Input and effect are asynchronous, so a step that depends on an earlier one first waits with
 * Until. Boards are compared as text with one entry per slot, where an asterisk marks a car on the
 * road. Tests that use the buy button freely first skip the tutorial.
 */
using System.Numerics;

namespace Tests;

/// <summary>Tests what a new player does in the first minutes, in the real program.</summary>
public partial class MouseTests : MouseTest
{
    [Fact]
    public void Bought_and_merged_cars_and_their_earnings_survive_a_crash()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.SkipTutorial();
        game.Press(Buy);
        // Polls the save every 50 ms and fails after 180 seconds or once the game has exited. The
        // pointer stays on the buy button, so the next click needs no movement.
        game.Until(() => Read(game.SaveFolder).Coins == 1000 - 200, "the first car");
        game.RunXdotool("mousedown", "1", "mouseup", "1"); // a touchpad reports the press and the release at the same time
        game.Until(() => Read(game.SaveFolder).Coins == 1000 - 200 - 220, "the second car");
        game.Press(First, Second);
        game.Until(() => ShowsButton(game, Close), "the new car");
        game.Press(Close);
        game.Until(() => !ShowsButton(game, Close), "the island again");
        game.Press(Second, Road);
        // Buying both cars leaves 580 coins, and one lap pays 61.2. A save with 702.4 coins
        // therefore gives (702.4 - 580) / 61.2 = 2 laps.
        const double left = 1000 - 200 - 220, lap = 9 * 6.8;
        game.Until(() => Read(game.SaveFolder).Coins > left, "pay for a lap");
        game.Kill();
        // Read only after the kill, so that no further lap can change the save between reading and
        // checking.
        var (coins, board) = Read(game.SaveFolder);
        double laps = (coins - left) / lap;
        Assert.Equal(". 2* . .", board);
        Assert.True(laps >= 0.999 && Math.Abs(laps - Math.Round(laps)) < 0.001, $"{coins} coins");

        game.StartAgain();
        WaitForIsland(game);
        // The restored car is still on the road. This click takes it off, which is why the last
        // check expects 2 without an asterisk.
        game.Press(Second);
        Assert.False(game.IsTutorialOpen); // a skipped tutorial does not start again
        game.Activate();
        game.RunXdotool("key", "Escape");
        game.Until(() => ShowsButton(game, Leave), "a question");
        game.Press(Buy); // has no effect, because the open window blocks clicks on the game
        game.Press(Leave);
        game.AssertExited();
        Assert.Equal(". 2 . .", Read(game.SaveFolder).Board);
    }

    [Fact]
    public void The_first_tutorial_can_be_completed_despite_interruptions_and_does_not_return()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.Until(() => game.IsTutorialOpen, "a robot");
        game.Press(Buy);
        game.Until(() => ShowsHand(game, FirstRow), "a hand at the box");
        PressUntil(game, First, () => Read(game.SaveFolder).Board == "1 . . .", "a car");
        game.Activate();
        game.RunXdotool("key", "Escape");
        game.Until(() => ShowsButton(game, Leave), "a question");
        game.Press(Stay);
        game.Until(() => !ShowsButton(game, Leave), "the island again");
        // This drag must have no effect at this point of the tutorial: the car has to be in the
        // first slot still, or the next drag would find nothing there.
        game.Press(First, Third);
        game.Press(First, RightRoad);
        game.Until(() => Read(game.SaveFolder).Board.Contains("1*"), "the car on the road");
        Assert.Equal("1* . . .", Read(game.SaveFolder).Board);
        game.Until(() => ShowsHand(game, BuyHandArea), "a hand at the buy control");
        game.Press(Buy);
        game.Until(() => Read(game.SaveFolder).Board.Contains('b'), "a second box");
        Thread.Sleep(700); // until the box has landed
        game.Press(Second, First);
        game.Until(() => ShowsButton(game, Close), "the new car");
        PressUntil(game, RightEndOfClose, () => !ShowsButton(game, Close), "the island again");
        // The condition itself drags the car, so the drag is repeated on each poll until the save
        // shows the car on the road.
        game.Until(
            () =>
            {
                game.Press(First, Road);
                return Read(game.SaveFolder).Board.Contains("2*");
            },
            "the better car on the road");
        game.Until(() => !game.IsTutorialOpen, "the island alone");
        game.Kill();
        Assert.Equal("2* . . .", Read(game.SaveFolder).Board);
        game.StartAgain();
        WaitForIsland(game);
        // Gives a tutorial time to appear; an immediate check could pass before it opens.
        Thread.Sleep(2000);
        Assert.False(game.IsTutorialOpen);
    }

    [Fact]
    public void A_car_can_be_dragged_so_quickly_that_the_game_only_reads_the_mouse_after_the_release()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.SkipTutorial();
        game.Press(Buy);
        game.MoveTo(First);
        // The offsets are relative and add up: 212 pixels down leads from the first slot to the
        // third, then 260 to the right leads to the fourth.
        foreach (var (x, y, board) in new[] { (0, 212, ". . 1 ."), (260, 0, ". . . 1") })
        {
            // A single xdotool call without pauses, unlike Hold, which waits for new frames
            // between press and movement.
            game.RunXdotool("mousedown", "1", "mousemove_relative", $"{x}", $"{y}", "mouseup", "1");
            game.Until(() => Read(game.SaveFolder).Board == board, $"the board {board}");
        }
    }

    [Fact]
    public void Dragging_a_car_is_cancelled_if_the_game_loses_the_focus_but_not_by_a_right_click_or_outside_the_game_window()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.SkipTutorial();
        game.Press(Buy);
        game.Press(Buy);

        game.Hold(First, Third);
        game.RunXdotool("click", "--delay", "200", "3");
        game.Release();

        // If this drag were not cancelled, the release would merge the two equal cars, and the
        // final board could not show two.
        game.Hold(Third, Second);
        game.TakeFocusAway();
        game.Release();
        game.Activate();

        // The window is 720 pixels wide, so x = 900 is 180 pixels beyond its right edge.
        game.Press(Second, new(900, 700));
        game.Until(() => Read(game.SaveFolder).Board.Contains('*'), "a car on the road");
        game.Kill();
        Assert.Equal(". 1* 1 .", Read(game.SaveFolder).Board);
    }

    [Fact]
    public void Releasing_the_mouse_button_over_the_buy_button_buys_nothing_if_the_game_has_lost_the_focus_since_the_press()
    {
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.SkipTutorial();
        foreach (var start in (Vector2[])[Sea, Buy])
        {
            game.Hold(start);
            // The release happens inside the callback, while the other window still has the focus.
            game.TakeFocusAway(() =>
            {
                game.MoveTo(Buy);
                game.Release();
            });
            game.Activate();
        }
        game.RunXdotool("mousedown", "1", "mousemove_relative", "1", "0", "mouseup", "1"); // a quick click with a slight movement still counts
        game.Until(() => Read(game.SaveFolder).Coins < 1000, "a car");
        // Exactly one purchase also proves that neither release in the loop bought anything, as a
        // second car would have cost another 220.
        Assert.Equal(1000 - 200, Read(game.SaveFolder).Coins);
        game.MoveTo(Sea);
        var jump = Buy - Sea;
        // So does a tap to which the pointer jumps, with a movement right after it.
        game.RunXdotool("mousemove_relative", $"{jump.X}", $"{jump.Y}", "mousedown", "1", "mouseup", "1", "mousemove_relative", "1", "0");
        game.Until(() => Read(game.SaveFolder).Coins == 1000 - 200 - 220, "the second car");
    }

    [Fact]
    public void An_animated_help_hand_shows_the_next_move_while_the_player_does_nothing()
    {
        var board = Area.At(110, 290, 500, 500);
        using var game = new PlayedGame("720x1280", Path.Combine(PlayedGame.Program, "Unitor"));
        game.SkipTutorial();
        game.Until(() => ShowsHand(game, BuyHandArea), "a hand at the buy control");
        // Four separate clicks; passing all positions to one Press would make a single drag.
        foreach (var position in (Vector2[])[Buy, Buy, First, Second]) game.Press(position);
        game.Until(() => ShowsHand(game, FirstRow), "a hand that drags one car onto the other");

        game.Hold(Sea);
        game.Until(() => !ShowsHand(game, board), "no hand");
        // Until stops at the first look without a hand, so further looks check that it stays away
        // while the button is held.
        for (int i = 0; i < 4; i++) Assert.False(ShowsHand(game, board));
        game.Release();
        game.Until(() => ShowsHand(game, board), "the hand again");
    }
}
