using System.Numerics;

namespace Tests;

public class SlotManagerTests : BoardTest
{
    [Theory]
    [InlineData("false", "3 1 . .")]
    [InlineData("true", ". 1 . 3")]
    public void The_board_fills_from_one_of_its_ends(string isReversed, string then)
    {
        SetRemotely("reverse_slots_priority_order", isReversed);
        Board = ". 1 . .";
        Mode.SlotContentManager.AddUnit(3);
        Assert.Equal(then, Board);
    }

    [Fact]
    public void Another_mode_has_its_own_board_and_this_one_is_found_as_it_was_left()
    {
        Board = "1 b2 3* .";
        Play(Mine.GemsLook);
        Assert.Equal(". . . .", Board);
        Play(Skins.Cars);
        Assert.Equal("1 b2 3* .", Board);
        AssertConsistent();
    }

    [Fact]
    public void What_this_game_cannot_show_keeps_its_place()
    {
        Board = "1 . 2 .";
        Slots[1].Data.Content = new PromoCodeBoxSO();
        Play(Mine.GemsLook);
        Play(Skins.Cars);
        Mode.SlotContentManager.AddUnit(3);
        Drag(Slots[0].Object, Slots[1].Object);
        Assert.Equal("1 . 2 3", Board);
        Assert.IsType<PromoCodeBoxSO>(Slots[1].Data.Content);
        Assert.True(Mode.SlotContentManager.SlotsOccupied);
    }

    [Fact]
    public void Only_the_best_units_that_the_road_has_places_for_stay_out()
    {
        Board = "1* 3* 2* 4*";
        Play(Mine.GemsLook);
        Play(Skins.Cars);
        Assert.Equal("1 3* 2 4*", Board);
        Assert.Equal(2, Mode.EarningArea.GetNumberOfUnitsOnRoad());
    }

    /// <summary>What comes from a pool looks like a new one, whatever was done with it before.</summary>
    [Fact]
    public void A_used_unit_is_as_good_as_a_new_one()
    {
        Board = "1 . . .";
        string fresh = Describe(Slots[0].Content!.Object);
        Board = "1 2* 3 3";
        Drag(Slots[0].Object, Slots[1].Object);
        Drag(Slots[2].Object, Slots[3].Object);
        Board = "3 4 5 6";
        foreach (var slot in Slots) Assert.Equal(fresh, Describe(slot.Content!.Object));

        static string Describe(SceneObject sceneObject) => string.Join('\n', sceneObject.Components
            .OfType<Graphic>().Select(graphic => $"{graphic.Color}")
            .Append($"{sceneObject.Name} {sceneObject.LocalPosition} {sceneObject.LocalScale.X:0.0}")
            .Concat(Enumerable.Range(0, sceneObject.ChildCount).Select(sceneObject.Child).Where(child => child.Active).Select(Describe)));
    }

    sealed class Guest(int priority) : Component, ISpecialSlot
    {
        public int Priority => priority;

        public void SetVisible(bool visible) => Get<CanvasGroup>()!.SetVisible(visible);

        public Tween FadeVisible(bool visible) => Get<CanvasGroup>()!.TweenAlpha(visible ? 1 : 0, 0.5f);
    }

    [Fact]
    public void Special_slots_stand_behind_the_places_and_nothing_can_be_put_there()
    {
        Board = "1 2 3 4";
        var guests = new[] { 7, -1 }.Select(priority => new SceneObject("guest")
        {
            new CanvasGroup { Alpha = 0 }, new PointerArea(), new SceneObject("content", Rect.Centre(172, 172)),
        }.Add(new Guest(priority))).ToList();
        foreach (var guest in guests) Mode.SlotManager.RegisterSpecialSlot(guest, animatePositions: true);
        Assert.True(Mode.SlotManager.IsTransitionInProgress);
        Advance(3);
        Assert.Equal("1 1", string.Join(' ', guests.Select(guest => guest.Get<CanvasGroup>()!.Alpha)));
        SceneObject[] cells = [.. Slots.Select(slot => slot.Object), guests[1].Object, guests[0].Object];
        Assert.Equal(cells, cells.OrderByDescending(cell => MathF.Round(cell.AnchoredPosition.Y)).ThenBy(cell => cell.AnchoredPosition.X));
        Assert.All(cells, cell => Assert.Equal(cells[0].Child(0).LocalScale, cell.Child(0).LocalScale));

        Drag(Slots[0].Object, guests[1].Object);
        Assert.Equal(("1 2 3 4", true), (Board, Mode.SlotContentManager.SlotsOccupied));
        float full = ASlotLayoutCalculator.SlotScale;
        foreach (var guest in guests) Mode.SlotManager.UnregisterSpecialSlot(guest);
        Advance(3);
        Assert.True(ASlotLayoutCalculator.SlotScale > full);
        Assert.False(Mode.SlotManager.IsTransitionInProgress);
    }

    [Fact]
    public void A_car_that_is_held_stays_as_large_as_its_neighbours_when_places_come()
    {
        Board = "1 1 . .";
        var (held, neighbour) = (SceneObject.FindFirst<DragCursor>()!.Image.Object, ((SlotUnitController)Slots[1].Content!).Picture.Object);
        float before = WidthOf(neighbour);
        var start = MiddleOf(Slots[0].Object);
        for (int way = 0; way < 90; way += 30)
        {
            Pointer.Feed(start + new Vector2(0, way), isDown: true);
            Frame();
        }
        Assert.Equal((true, before), (held.ActiveInHierarchy, WidthOf(held)));
        for (int i = 0; i < 2; i++) Mode.SlotManager.AddSlotController(save: true);
        Assert.True(WidthOf(neighbour) < before);
        Assert.Equal(WidthOf(neighbour), WidthOf(held));

        static float WidthOf(SceneObject picture) => picture.Size.X * picture.WorldScale.X;
    }
}

/// <summary>Where nothing can be built, places come by themselves.</summary>
public class GrowingBoardTests() : BoardTest(building: "{}")
{
    [Fact]
    public void A_level_brings_a_place_that_can_be_used_while_it_still_arrives()
    {
        Board = "1 2 3 4";
        int told = 0;
        Mode.SlotManager.SignalOnSlotCountChanged.AddListener(() => told++);
        Mode.Economy.AddPlayerXP(5 + 10); // two levels at once
        Celebrate();
        Until(() => told > 1);
        Assert.Equal((6, 2, true), (Slots.Count, told, Mode.SlotManager.IsTransitionInProgress));
        Assert.Equal((0, false), Look(Slots[4])); // what glides over it can be grabbed
        Mode.SlotContentManager.AddUnitToSlot(5, Slots[4]);
        Advance(0.1);
        Assert.Equal(((1, true), (0, false)), (Look(Slots[4]), Look(Slots[5])));
        Until(() => Slots[5].Object.ChildCount > 1);
        var arrival = Slots[5].Object.Child(1);
        Assert.NotEqual(0, arrival.GetComponentInParent<CanvasGroup>()?.Alpha); // seen, while the place itself is not
        Advance(0.5);
        Assert.All(Slots, slot => Assert.Equal((1, true), Look(slot)));
        Assert.False(Mode.SlotManager.IsTransitionInProgress);
        Assert.Equal("1 2 3 4 5 .", Board);
    }

    static (float, bool) Look(SlotController slot) => (slot.Object.Child(0).Get<CanvasGroup>()!.Alpha, slot.Get<CanvasGroup>()!.BlocksPointer);

    /// <summary>While the second place is still to come, while the others make room, and while the new ones arrive.</summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Places_that_are_new_when_the_board_is_switched_off_can_be_used_when_it_is_back(int step)
    {
        Board = "1 2 3 4";
        Mode.Economy.AddPlayerXP(5 + 10);
        Celebrate();
        Until(() => Slots.Count == (step == 1 ? 5 : 6));
        if (step == 3) Until(() => Slots[5].Object.ChildCount > 1);
        Mode.SlotManager.Object.Active = false;
        Frame();
        Mode.SlotManager.Object.Active = true;
        if (step == 1) Advance(2); // its own arrival
        Assert.Equal((6, false), (Slots.Count, Mode.SlotManager.IsTransitionInProgress));
        Assert.All(Slots, slot => Assert.Equal((1, true), Look(slot)));
        Assert.All(Slots, slot => Assert.Equal(1, slot.Object.ChildCount));
    }
}
