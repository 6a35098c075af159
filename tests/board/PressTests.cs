using System.Numerics;

namespace Tests;

/// <summary>From what the pointer does on the board to what the board is told.</summary>
public class PressTests : BoardTest
{
    static readonly Vector2 Aside = new(60, 10);

    Vector2 _pointer;

    public PressTests()
    {
        Board = "1 2 b1 .";
        Listen(SlotDragEvents.OnPreDragStart, "press");
        Listen(SlotDragEvents.OnActualDragStart, "drag");
        Listen(SlotDragEvents.OnPreDragEnd, "release");
        Listen(SlotDragEvents.OnActualDragEnd, "end");

        void Listen(Framework.Signal<SlotController, PointerEvent> signal, string name) =>
            signal.AddListener((slot, e) => Log.Add(name + (e.Used ? " used" : "")));
    }

    void Hand(Vector2 position, bool isDown)
    {
        _pointer = position;
        Pointer.Feed(position, isDown);
        Frame(seconds: 1 / 60f);
    }

    static Vector2 Size => Engine.Screen.Size;

    [Theory]
    [InlineData("tap", 0, "press release", "1 2 b1 .")]
    [InlineData("drag", 0, "press drag release end", "1 2 b1 .")]
    [InlineData("tap", 2, "press release", "1 2 1 .")] // the box opens under the finger
    [InlineData("drag", 2, "press drag release end", "1 2 1 .")]
    [InlineData("drag", 3, "drag end", "1 2 b1 .")] // there is nothing to hold
    [InlineData("window", 0, "press drag release used end", "1 2 b1 .")]
    [InlineData("change", 0, "press drag release used end", ". 2 b1 .")]
    [InlineData("mode", 0, "press drag release used end", "")]
    public void What_the_board_hears(string move, int index, string heard, string then)
    {
        Log.Clear();
        var start = MiddleOf(Slots[index].Object);
        Hand(start, true);
        if (move != "tap") Hand(start + Aside, true);
        if (move == "window") Pointer.Cancel();
        if (move == "change") Mode.SlotContentManager.RemoveContentFromSlot(Slots[index]);
        if (move == "mode")
        {
            GameMode.StartChanging(Mode.Definition);
            RunToEnd(Mode.ResetState());
        }
        Hand(_pointer, false);
        string[] signals = ["press", "drag", "release", "release used", "end", "end used"];
        Assert.Equal(heard, string.Join(' ', Log.Where(signals.Contains)).Replace("end used", "end"));
        Assert.Equal((null, false), (SlotDragEvents.CurrentlyDraggedSlot, SlotDragEvents.IsActualDragInProgress));
        if (then == "") return;
        Advance(1);
        Assert.Equal(then, Board);
        AssertConsistent();
    }

    [Fact]
    public void Beyond_the_border_the_border_counts()
    {
        Hand(MiddleOf(Slots[0].Object), true);
        Hand(new(2000, MiddleOf(Slots[1].Object).Y), true);
        Advance(0.5);
        Assert.Equal(Size.X / 2, Find<DragCursor>().Object.Position.X, 1f);
        Hand(new(2000, 5000), false);
        Assert.Equal("1 2 b1 .", Board);
    }

    [Theory]
    [InlineData(1, 2, ". 3 2 .")]
    [InlineData(2, 1, ". 3 2 .")]
    [InlineData(1, 3, ". . 3 2")]
    public void Who_moves_a_merged_unit_at_once_sees_it(int from, int to, string then)
    {
        Board = "1 1 3 .";
        Drag(Slots[0].Object, Slots[1].Object);
        Drag(Slots[from].Object, Slots[to].Object);
        Assert.Equal(then, Board);
        var unit = Slots.Select(slot => slot.Content).OfType<SlotUnitController>().Single(unit => unit.Level == 2);
        Assert.True(unit.Picture.Object.ActiveInHierarchy);
        Advance(2);
        Assert.True(unit.Picture.Object.ActiveInHierarchy);
        Assert.Empty(SceneObject.FindAll<SlotUnitMergeAnim>());
    }
}
