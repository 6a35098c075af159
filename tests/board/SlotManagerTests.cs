/*
 * Checks how slots are filled, saved, restored, laid out and added. SlotManagerTests plays other
 * modes and returns in order to reload a board, and it plugs small classes of its own into the
 * slot manager to observe the layout and special slots. GrowingBoardTests earns player levels,
 * which add slots one after another, and looks at the board while they are still appearing. There
 * the order of the steps matters, because many checks hold only in the middle of a transition.
 */
using System.Numerics;

namespace Tests;

public class SlotManagerTests : BoardTest
{
    [Theory]
    [InlineData("false", "3 1 . .")]
    [InlineData("true", ". 1 . 3")]
    public void A_new_unit_gets_the_first_free_slot_or_the_last_one_if_a_remote_value_reverses_the_order(string isReversed, string boardAfter)
    {
        SetRemotely("reverse_slots_priority_order", isReversed);
        Board = ". 1 . .";
        // Slot 1 is taken, so the free slots are 0, 2 and 3. The usual order picks 0 and the
        // reversed one picks 3.
        Mode.SlotContentManager.AddUnit(3);
        Assert.Equal(boardAfter, Board);
    }

    [Fact]
    public void Each_game_mode_has_its_own_board_which_is_restored_after_a_visit_to_another_mode()
    {
        Board = "1 b2 3* .";
        Play(Mine.GemsLook);
        Assert.Equal(". . . .", Board);
        Play(Skins.Cars);
        Assert.Equal("1 b2 3* .", Board);
        AssertConsistent();
    }

    [Fact]
    public void An_item_that_the_game_cannot_display_keeps_its_slot()
    {
        Board = "1 . 2 .";
        // Changes only the data of the slot. Playing another mode and coming back then loads the
        // board from this data.
        Slots[1].Data.Content = new PromoCodeBoxSO();
        Play(Mine.GemsLook);
        Play(Skins.Cars);
        Mode.SlotContentManager.AddUnit(3);
        // Slot 1 looks empty in the board string, but it must refuse the drop. The unit added
        // before has also passed it over and gone to slot 3.
        Drag(Slots[0].Object, Slots[1].Object);
        Assert.Equal("1 . 2 3", Board);
        Assert.IsType<PromoCodeBoxSO>(Slots[1].Data.Content);
        Assert.True(Mode.SlotContentManager.SlotsOccupied);
    }

    [Fact]
    public void If_too_many_units_are_on_the_road_when_a_board_is_loaded_only_the_best_units_stay_on_the_road()
    {
        Board = "1* 3* 2* 4*";
        Play(Mine.GemsLook);
        Play(Skins.Cars);
        // Two units can stay on the road here. Levels 3 and 4 keep their places, while 1 and 2
        // leave the road but remain in their slots.
        Assert.Equal("1 3* 2 4*", Board);
        Assert.Equal(2, Mode.EarningArea.GetNumberOfUnitsOnRoad());
    }

    [Fact]
    public void A_unit_that_is_reused_from_the_object_pool_looks_like_a_new_one()
    {
        Board = "1 . . .";
        string fresh = Describe(Slots[0].Content!.Object);
        Board = "1 2* 3 3";
        // The swap and the merge are cut short by the next board, so units return to the pool in
        // the middle of their animations.
        Drag(Slots[0].Object, Slots[1].Object);
        Drag(Slots[2].Object, Slots[3].Object);
        Board = "3 4 5 6";
        foreach (var slot in Slots) Assert.Equal(fresh, Describe(slot.Content!.Object));

        // Describes the object and its active children recursively by colours, names, positions
        // and scales. Levels are not compared as such, so units of levels 3 to 6 can match the
        // fresh one of level 1.
        static string Describe(SceneObject sceneObject) => string.Join('\n', sceneObject.Components
            .OfType<Graphic>().Select(graphic => $"{graphic.Color}")
            .Append($"{sceneObject.Name} {sceneObject.LocalPosition} {sceneObject.LocalScale.X:0.0}")
            .Concat(Enumerable.Range(0, sceneObject.ChildCount).Select(sceneObject.Child).Where(child => child.Active).Select(Describe)));
    }

    /// <summary>
    /// Writes each call to the log and puts all cells in a single row.
    /// </summary>
    sealed class TestLayout(List<string> log) : ASlotLayoutCalculator
    {
        public override void Initialize() => log.Add("initialised");

        public override IReadOnlyList<int> GetRows(int cells)
        {
            log.Add($"{cells}");
            return [cells];
        }
    }

    [Fact]
    public void A_slot_layout_is_initialised_once_before_the_first_slot_is_created()
    {
        var parent = new SceneObject("slots", Rect.Fill());
        var manager = new SlotManager
        {
            SlotsParent = parent,
            SlotGridCalculator = new TestLayout(Log),
            SlotConstructionTimer = Mode.SlotManager.SlotConstructionTimer,
        };
        Screen.Add(new SceneObject("board") { parent, manager });
        RunToEnd(manager.InitializationRoutine(Mode));
        // The layout is asked again for each added slot, with 1 to 4 cells. Another
        // initialisation, or a late one, would change this list.
        Assert.Equal(["initialised", "1", "2", "3", "4"], Log);
    }

    sealed class TestSpecialSlot(int priority) : Component, ISpecialSlot
    {
        public int Priority => priority;

        public void SetVisible(bool visible) => Get<CanvasGroup>()!.SetVisible(visible);

        public Tween FadeVisible(bool visible) => Get<CanvasGroup>()!.TweenAlpha(visible ? 1 : 0, 0.5f);
    }

    [Fact]
    public void Board_slots_for_offers_and_construction_come_after_the_slots_for_units_and_accept_no_units()
    {
        Board = "1 2 3 4";
        // The special slots are registered with priority 7 before -1 but are expected in the
        // opposite order, so the priority decides and not the registration.
        var specialSlots = new[] { 7, -1 }.Select(priority => new SceneObject("guest")
        {
            new CanvasGroup { Alpha = 0 }, new PointerArea(), new SceneObject("content", Rect.Centre(172, 172)),
        }.Add(new TestSpecialSlot(priority))).ToList();
        foreach (var specialSlot in specialSlots) Mode.SlotManager.RegisterSpecialSlot(specialSlot, animatePositions: true);
        Assert.True(Mode.SlotManager.IsTransitionInProgress);
        Advance(3);
        Assert.Equal("1 1", string.Join(' ', specialSlots.Select(specialSlot => specialSlot.Get<CanvasGroup>()!.Alpha)));
        SceneObject[] cells = [.. Slots.Select(slot => slot.Object), specialSlots[1].Object, specialSlots[0].Object];
        // Sorts the cells as they are read, from the top row down and from left to right. Y is
        // rounded so that tiny differences do not split a row.
        Assert.Equal(cells, cells.OrderByDescending(cell => MathF.Round(cell.AnchoredPosition.Y)).ThenBy(cell => cell.AnchoredPosition.X));
        Assert.All(cells, cell => Assert.Equal(cells[0].Child(0).LocalScale, cell.Child(0).LocalScale));

        Drag(Slots[0].Object, specialSlots[1].Object);
        // The board counts as full although two special cells hold no unit, so these cells are not
        // free slots.
        Assert.Equal(("1 2 3 4", true), (Board, Mode.SlotContentManager.SlotsOccupied));
        float full = ASlotLayoutCalculator.SlotScale;
        foreach (var specialSlot in specialSlots) Mode.SlotManager.UnregisterSpecialSlot(specialSlot);
        Advance(3);
        // With two cells fewer, the remaining ones have room to grow.
        Assert.True(ASlotLayoutCalculator.SlotScale > full);
        Assert.False(Mode.SlotManager.IsTransitionInProgress);
    }

    [Fact]
    public void A_dragged_car_shrinks_like_the_other_cars_when_slots_are_added()
    {
        Board = "1 1 . .";
        var (held, neighbour) = (SceneObject.FindFirst<DragCursor>()!.Image.Object, ((SlotUnitController)Slots[1].Content!).Picture.Object);
        float before = WidthOf(neighbour);
        var start = MiddleOf(Slots[0].Object);
        for (int distance = 0; distance < 90; distance += 30)
        {
            Pointer.Feed(start + new Vector2(0, distance), isDown: true);
            Frame();
        }
        Assert.Equal((true, before), (held.ActiveInHierarchy, WidthOf(held)));
        // No frame runs between adding the slots and measuring, so the held picture must shrink at
        // the same moment as its neighbour.
        for (int i = 0; i < 2; i++) Mode.SlotManager.AddSlotController(save: true);
        Assert.True(WidthOf(neighbour) < before);
        Assert.Equal(WidthOf(neighbour), WidthOf(held));

        // The two pictures have different parents, so only the size multiplied by the world scale
        // can be compared.
        static float WidthOf(SceneObject picture) => picture.Size.X * picture.WorldScale.X;
    }
}

/// <summary>Tests a board on which the player cannot build slots. New slots come with player levels instead.</summary>
public class GrowingBoardTests() : BoardTest(building: "{}")
{
    [Fact]
    public void A_new_slot_that_comes_with_a_player_level_can_be_used_before_it_is_visible()
    {
        Board = "1 2 3 4";
        int signals = 0;
        Mode.SlotManager.SignalOnSlotCountChanged.AddListener(() => signals++);
        Mode.Economy.AddPlayerXP(5 + 10); // enough experience for two player levels
        CloseLevelUpPopUp();
        // Waits for the second signal, since the two slots are added one after the other.
        Until(() => signals > 1);
        Assert.Equal((6, 2, true), (Slots.Count, signals, Mode.SlotManager.IsTransitionInProgress));
        Assert.Equal((0, false), GetDisplayState(Slots[4])); // the new slot is hidden, and lets clicks through to slots that move across it
        // Filling slot 4 makes it appear, while slot 5, which stays empty, is still hidden 0.1
        // seconds later.
        Mode.SlotContentManager.AddUnitToSlot(5, Slots[4]);
        Advance(0.1);
        Assert.Equal(((1, true), (0, false)), (GetDisplayState(Slots[4]), GetDisplayState(Slots[5])));
        // A slot normally has one child. The second one is the arrival animation, which exists
        // only while the slot appears.
        Until(() => Slots[5].Object.ChildCount > 1);
        var arrival = Slots[5].Object.Child(1);
        Assert.NotEqual(0, arrival.GetComponentInParent<CanvasGroup>()?.Alpha); // the arrival animation is visible, although the slot is not
        Advance(0.5);
        Assert.All(Slots, slot => Assert.Equal((1, true), GetDisplayState(slot)));
        Assert.False(Mode.SlotManager.IsTransitionInProgress);
        Assert.Equal("1 2 3 4 5 .", Board);
    }

    /// <summary>
    /// Reads two different groups: the alpha comes from the content of the slot, and the pointer
    /// setting from the slot itself.
    /// </summary>
    static (float, bool) GetDisplayState(SlotController slot) => (slot.Object.Child(0).Get<CanvasGroup>()!.Alpha, slot.Get<CanvasGroup>()!.BlocksPointer);

    /// <param name="step">The moment at which the board is disabled. 1: before the second of the two new slots is added. 2: while the old
    /// slots make room. 3: while the new slots appear.</param>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void New_slots_can_be_used_even_if_the_board_was_disabled_while_the_slots_were_appearing(int step)
    {
        Board = "1 2 3 4";
        Mode.Economy.AddPlayerXP(5 + 10);
        CloseLevelUpPopUp();
        Until(() => Slots.Count == (step == 1 ? 5 : 6));
        if (step == 3) Until(() => Slots[5].Object.ChildCount > 1);
        // Switches the board off for a single frame in the middle of the transition.
        Mode.SlotManager.Object.Active = false;
        Frame();
        Mode.SlotManager.Object.Active = true;
        if (step == 1) Advance(2); // the second of the two new slots is added only now, and takes time to appear
        // In steps 2 and 3 no time passes after the board is enabled again, so the interrupted
        // transition must already count as finished.
        Assert.Equal((6, false), (Slots.Count, Mode.SlotManager.IsTransitionInProgress));
        Assert.All(Slots, slot => Assert.Equal((1, true), GetDisplayState(slot)));
        // A second child would be an arrival animation that was left behind.
        Assert.All(Slots, slot => Assert.Equal(1, slot.Object.ChildCount));
    }
}
