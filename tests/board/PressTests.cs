/*
 * Moves a pointer over the board frame by frame and records what happens. The constructor fills
 * the board and makes the four drag signals write to Log, where "used" is added if the event was
 * already marked as used. MovePointer feeds one position and runs one frame, so a press, a drag
 * and a release are separate calls. The later tests look at the highlight, the drag cursor and the
 * merged unit instead of the signals.
 */
using System.Numerics;

namespace Tests;

/// <summary>Tests which signals the board dispatches when the player presses, drags and releases a slot.</summary>
public class PressTests : BoardTest
{
    /// <summary>
    /// Far enough to turn a press into a drag, but short enough for the unit to return to its own
    /// slot.
    /// </summary>
    static readonly Vector2 DragDistance = new(60, 10);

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

    void MovePointer(Vector2 position, bool isDown)
    {
        // Kept so that a test can release the pointer wherever it was last.
        _pointer = position;
        Pointer.Feed(position, isDown);
        Frame(seconds: 1 / 60f);
    }

    static Vector2 Size => Engine.Screen.Size;

    /// <summary>
    /// An empty slot gives only "drag" and "end". In the last three rows the drag is interrupted
    /// before the pointer is released, and the release then arrives marked as used.
    /// </summary>
    [Theory]
    [InlineData("tap", 0, "press release", "1 2 b1 .")]
    [InlineData("drag", 0, "press drag release end", "1 2 b1 .")]
    [InlineData("tap", 2, "press release", "1 2 1 .")] // slot 2 contains a box, which opens when it is pressed
    [InlineData("drag", 2, "press drag release end", "1 2 1 .")]
    [InlineData("drag", 3, "drag end", "1 2 b1 .")] // slot 3 is the last one, which is empty
    [InlineData("window", 0, "press drag release used end", "1 2 b1 .")]
    [InlineData("change", 0, "press drag release used end", ". 2 b1 .")]
    [InlineData("mode", 0, "press drag release used end", "")]
    public void Signals_for_pressing_and_dragging_and_releasing_a_board_slot_come_in_this_order_even_if_the_drag_is_interrupted(
        string move, int index, string expectedSignals, string boardAfter)
    {
        Log.Clear();
        var start = MiddleOf(Slots[index].Object);
        MovePointer(start, true);
        if (move != "tap") MovePointer(start + DragDistance, true);
        if (move == "window") Pointer.Cancel();
        if (move == "change") Mode.SlotContentManager.RemoveContentFromSlot(Slots[index]);
        if (move == "mode")
        {
            GameMode.StartChanging(Mode.Definition);
            RunToEnd(Mode.ResetState());
        }
        MovePointer(_pointer, false);
        string[] signals = ["press", "drag", "release", "release used", "end", "end used"];
        // Sounds are filtered out. Whether the end is marked as used makes no difference here, so
        // both forms count as "end", while "release used" stays distinct.
        Assert.Equal(expectedSignals, string.Join(' ', Log.Where(signals.Contains)).Replace("end used", "end"));
        Assert.Equal((null, false), (SlotDragEvents.CurrentlyDraggedSlot, SlotDragEvents.IsActualDragInProgress));
        // After the mode was reset there is no expected board to compare.
        if (boardAfter == "") return;
        Advance(1);
        Assert.Equal(boardAfter, Board);
        AssertConsistent();
    }

    [Theory]
    [InlineData(5, 0)] // a quick click during which the pointer moves
    [InlineData(15, 1)]
    public void An_equal_unit_is_highlighted_during_a_drag_but_not_if_the_drag_ends_at_once(int framesOfDrag, float maxOpacity)
    {
        Board = "1 1 . .";
        var glow = Slots[1].ViewSwitcher.CurrentInstance!.Get<SlotView>()!.CompatibilityHighlight;
        var opacities = new List<float>();
        MovePointer(MiddleOf(Slots[0].Object), true);
        // The pointer is held for the given number of frames and then stays released for 15 more,
        // in which the highlight has to vanish. At 60 frames a second, 5 frames are about 0.08
        // seconds and 15 are 0.25.
        for (int i = 0; i < framesOfDrag + 15; i++)
        {
            MovePointer(MiddleOf(Slots[0].Object) + new Vector2(6, 0), isDown: i < framesOfDrag);
            // An inactive highlight counts as 0, whatever its alpha says.
            opacities.Add(glow.Object.Active ? glow.Alpha : 0);
        }
        Assert.Equal((maxOpacity, 0), (opacities.Max(), opacities[^1]));
    }

    [Fact]
    public void A_unit_dragged_off_the_screen_stays_at_the_edge_and_returns_to_its_slot()
    {
        MovePointer(MiddleOf(Slots[0].Object), true);
        MovePointer(new(2000, MiddleOf(Slots[1].Object).Y), true);
        Advance(0.5);
        // Positions are measured from the centre of the screen, so half the width is the right
        // edge.
        Assert.Equal(Size.X / 2, Find<DragCursor>().Object.Position.X, 1f);
        MovePointer(new(2000, 5000), false);
        Assert.Equal("1 2 b1 .", Board);
    }

    [Theory]
    [InlineData(1, 2, ". 3 2 .")]
    [InlineData(2, 1, ". 3 2 .")]
    [InlineData(1, 3, ". . 3 2")]
    public void A_merged_unit_that_is_moved_during_its_animation_stays_visible(int from, int to, string boardAfter)
    {
        Board = "1 1 3 .";
        Drag(Slots[0].Object, Slots[1].Object);
        // No time passes after the merge, so its animation is still running when the new unit is
        // moved. The board is ". 2 3 ." at this point, and a drag between slots 1 and 2 in either
        // direction gives ". 3 2 .".
        Drag(Slots[from].Object, Slots[to].Object);
        Assert.Equal(boardAfter, Board);
        // Single also fails if the merged unit is missing or exists twice.
        var unit = Slots.Select(slot => slot.Content).OfType<SlotUnitController>().Single(unit => unit.Level == 2);
        Assert.True(unit.Picture.Object.ActiveInHierarchy);
        Advance(2);
        Assert.True(unit.Picture.Object.ActiveInHierarchy);
        Assert.Empty(SceneObject.FindAll<SlotUnitMergeAnim>());
    }
}
