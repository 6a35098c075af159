using System.Numerics;

namespace Tests;

public class HintTests : BoardTest
{
    HelpHandController Hand => Find<HelpHandController>();

    /// <summary>The unit that is bought costs 100.</summary>
    [Theory]
    [InlineData("5 5 3 3", 1000, "5 5 4 .")] // the lowest pair
    [InlineData("1 1 3 .", 1000, "1 1 3* .")] // most of the income comes before a pair
    [InlineData("1 1 3 b3", 1000, "2 . 3 b3")] // it waits for its twin
    [InlineData("2 1 . .", 1000, "2* 1 . .")] // the best unit that rests
    [InlineData("2* 1 1* .", 1000, "2* . 2 .")]
    [InlineData("20 20 . .", 1000, "20 20* . .")] // there is nothing better
    [InlineData("2* 1* . .", 100, "2* 1* b1 .")]
    [InlineData("2* 1* . .", 50, null)]
    [InlineData("2* 1* 3 4", 1000, null)]
    [InlineData("b1 1* 2* .", 0, "b1 1 2* .")]
    [InlineData("b1 1 2* .", 0, null)] // the box opens by itself
    public void The_hand_shows_the_best_move_that_can_be_made(string board, double coins, string? then)
    {
        Board = board;
        Wallet.SetCurrency(new(CurrencyID.Coins, coins));
        Assert.Equal(then != null, FollowHand());
        Assert.Equal(then ?? board, Board);
    }

    [Fact]
    public void A_unit_that_cannot_be_dragged_from_the_road_is_called_home_first()
    {
        SetRemotely("allow_drag_units_on_track", "false");
        Board = "1* 3* 1* .";
        foreach (string[] either in (string[][])[["1* 3* 1 .", "1 3* 1* ."], ["1 3* 1 ."], ["2 3* . .", ". 3* 2 ."]])
        {
            Assert.True(FollowHand());
            Assert.Contains(Board, either);
        }
    }

    [Fact]
    public void The_hand_can_carry_a_picture_of_what_it_drags()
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
    public void The_hand_can_drag_what_is_not_on_the_board()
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
    public void A_hint_ends_with_whatever_happens_and_comes_back_after_two_seconds(string begins, string? ends = null)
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
    public void In_a_window_of_another_shape_the_places_move_and_the_hand_follows()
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
