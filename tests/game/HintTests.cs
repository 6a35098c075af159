using System.Numerics;

namespace Tests;

public class HintTests : BoardTest
{
    HelpHandController Hand => Find<HelpHandController>();

    /// <summary>
    /// The arguments are the board, as <see cref="BoardTest"/> describes it, the player's coins, and the board after the move that the hand
    /// shows. The last one is null if the hand shows no move. A new unit costs 100 coins.
    /// </summary>
    [Theory]
    [InlineData("5 5 3 3", 1000, "5 5 4 .")] // the lowest pair is merged
    [InlineData("1 1 3 .", 1000, "1 1 3* .")] // the best unit earns most, so it is sent to the road before other units are merged
    [InlineData("1 1 3 b3", 1000, "2 . 3 b3")] // unit 3 is not sent to the road, because it can merge with the unit in the box b3
    [InlineData("2 1 . .", 1000, "2* 1 . .")] // the best idle unit is sent to the road
    [InlineData("2* 1 1* .", 1000, "2* . 2 .")]
    [InlineData("20 20 . .", 1000, "20 20* . .")] // units of the highest level cannot merge
    [InlineData("2* 1* . .", 100, "2* 1* b1 .")]
    [InlineData("2* 1* . .", 50, null)]
    [InlineData("2* 1* 3 4", 1000, null)]
    [InlineData("b1 1* 2* .", 0, "b1 1 2* .")]
    [InlineData("b1 1 2* .", 0, null)] // unit 1 is not sent to the road, because it can merge with the unit in the box b1
    public void The_help_hand_shows_the_best_possible_move(string board, double coins, string? result)
    {
        Board = board;
        Wallet.SetCurrency(new(CurrencyID.Coins, coins));
        Assert.Equal(result != null, FollowHand());
        Assert.Equal(result ?? board, Board);
    }

    [Fact]
    public void The_help_hand_first_calls_a_unit_back_if_it_cannot_be_dragged_from_the_road()
    {
        SetRemotely("allow_drag_units_on_track", "false");
        Board = "1* 3* 1* .";
        foreach (string[] possibleBoards in (string[][])[["1* 3* 1 .", "1 3* 1* ."], ["1 3* 1 ."], ["2 3* . .", ". 3* 2 ."]])
        {
            Assert.True(FollowHand());
            Assert.Contains(Board, possibleBoards);
        }
    }

    [Fact]
    public void If_a_remote_flag_is_set_the_help_hand_shows_the_unit_that_the_hand_drags()
    {
        SetRemotely("use_hand_drag_preview", "true");
        Board = "1 2 . .";
        Until(() => Hand.IsRunning);
        var circle = Hand.GetInChildren<Image>()!;
        var (sprite, size) = (circle.Sprite, circle.Object.Size);
        Advance(1.3);
        var unit = Slots[1].Content!.Picture;
        Assert.Same(unit.Sprite, circle.Sprite);
        Assert.Equal(1.15f, circle.Object.Size.X * circle.Object.WorldScale.X / (unit.Object.Size.X * unit.Object.WorldScale.X), 0.001f);

        Mode.SlotContentManager.RemoveContentFromSlot(Slots[1]);
        Assert.Equal((sprite, size), (circle.Sprite, circle.Object.Size));
    }

    [Fact]
    public void The_help_hand_can_show_a_drag_that_starts_outside_the_board()
    {
        SetRemotely("use_hand_drag_preview", "true");
        var (from, to) = (Screen.GetInChildren<Button>()!.Object, Slots[0].Object.Position);
        bool isFinished = false;
        Assert.True(Hand.ShowDragGuide(from, to, loops: 1, () => isFinished = true, force: true));
        Assert.Equal(from.Position, Hand.Object.Position);
        Until(() => isFinished);
        Assert.Equal(to, Hand.Object.Position);
    }

    [Theory]
    [InlineData("press", "release")]
    [InlineData("hide", "show")]
    [InlineData("a unit comes")]
    [InlineData("a level is reached")]
    [InlineData("another mode begins")]
    public void The_help_hand_disappears_if_the_player_clicks_or_the_board_changes_and_returns_after_two_seconds(string begins, string? ends = null)
    {
        Board = "1 1 . .";
        Until(() => Hand.IsRunning);
        Advance(1);
        Do(begins);
        if (ends != null)
        {
            Advance(5);
            Assert.False(Hand.IsRunning);
            Do(ends);
        }
        Assert.False(Hand.IsRunning);
        Advance(1.9);
        Assert.False(Hand.IsRunning);
        Advance(0.2);
        Assert.True(Hand.IsRunning);
    }

    [Fact]
    public void The_help_hand_follows_the_board_slots_when_the_game_window_changes_its_shape()
    {
        Board = "1 . . .";
        Until(() => Hand.IsRunning);
        var before = Slots[0].Object.Position;
        Resize(new(720, 1680), board: 100);
        Assert.NotEqual(before, Slots[0].Object.Position);
        Assert.InRange(Vector3.Distance(Slots[0].GetDragPivotWorldPos(), Hand.Object.Position), 0, 1);
        Resize(new(720, 1280), board: -100);
        Assert.Equal(before, Slots[0].Object.Position);

        void Resize(Vector2 screen, float board)
        {
            Engine.Screen.Size = screen;
            Mode.SlotManager.SlotsParent.SizeDelta += new Vector2(board);
            Frame(3);
        }
    }

    void Do(string what)
    {
        var view = Screen.Get<BaseParentViewBehaviour>()!;
        switch (what)
        {
            case "press" or "release":
                Pointer.Feed(new(10), isDown: what == "press");
                Advance(0.02);
                break;
            case "hide": view.OnHideView(); break;
            case "show": view.OnShowView(); break;
            case "a unit comes": Mode.SlotContentManager.AddUnit(1); break;
            case "a level is reached": Mode.Economy.SignalOnPlayerLevelChanged.Dispatch(1, new Dictionary<string, double>()); break;
            case "another mode begins": Play(Mine.GemsLook); break;
        }
    }
}
