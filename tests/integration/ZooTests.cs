/*
 * Checks how animals share the meadow of the zoo, first in the complete game and then in the grid
 * search alone. Each test in ZooTests begins with GoToZoo, which enters the zoo, provides enough
 * slots and adds the animals. Animals walk and move apart while frames pass, so tests that depend
 * on exact places call StandStill and compare snapshots taken from Spots. FreeSpaceTests uses
 * FreeSpaceSearch directly on a small square, where densities and cells can be worked out by hand.
 */
using System.Numerics;

namespace Tests;

/// <summary>Tests the zoo, in which animals can stand anywhere in a meadow.</summary>
public class ZooTests : WholeGameTest
{
    /// <summary>
    /// Each access builds a new array, so a stored result keeps the old positions while the animals
    /// move on. The index of a spot is the index of its slot.
    /// </summary>
    static Vector2[] Spots => [.. Slots.Select(slot => slot.Object.LocalPosition.xy)];

    /// <param name="levels">The levels of the animals to add.</param>
    void GoToZoo(params int[] levels)
    {
        Start();
        EventManager.RefreshEventSkin(Zoo.Event);
        Change(Zoo.Event.Value.GameModeDefinition);
        // The tests rely on the animals that they add themselves, so the boxes are suspended
        // before any animal arrives.
        Mode.UnitBoxManager.Suspend();
        while (Slots.Count < levels.Length) Mode.SlotManager.AddSlotController(save: true);
        // No test adds an animal above level 16, so none of them exceeds the best discovered
        // level.
        Mode.SaveData.Economy.CurrentLastUnitLevelDiscovered = 16;
        foreach (int level in levels) Mode.SlotContentManager.AddUnit(level);
        Advance(3);
    }

    /// <summary>
    /// Stops the current walks only. An animal may set off again later, so tests repeat the call
    /// after time has passed.
    /// </summary>
    static void StandStill()
    {
        foreach (var slot in Slots) slot.Get<ZooAnimalWalk>()!.InterruptWalk();
    }

    /// <summary>
    /// Returns null if nothing is hit. SingleOrDefault throws if the raycast reports several
    /// objects, so each call also checks that one animal at most receives the pointer.
    /// </summary>
    static SceneObject? FindAt(Vector2 point)
    {
        var hits = new List<SceneObject>();
        Mode.SlotManager.Get<UiRaycaster>()!.Raycast(new() { Position = point }, hits);
        return hits.SingleOrDefault();
    }

    [Fact]
    public void Twelve_animals_come_to_rest_in_the_meadow_and_hardly_overlap_wherever_they_begin()
    {
        GoToZoo([.. Enumerable.Range(1, 12)]);
        var meadow = Mode.SlotManager.SlotsParent.Area;
        float side = Slots[0].Object.Size.X;
        for (int start = 0; start < 100; start++)
        {
            foreach (var slot in Slots)
                slot.Object.LocalPosition = new(Chance.Range(meadow.Left, meadow.Right), Chance.Range(meadow.Bottom, meadow.Top), 0);
            // The first round puts all animals on the same point, where their positions give no
            // direction in which to move apart.
            if (start == 0) foreach (var slot in Slots) slot.Object.LocalPosition = Vector3.Zero;
            // The time is split in two so that a walk which begins in the first half is stopped
            // before the second.
            for (int half = 0; half < 2; half++)
            {
                StandStill();
                Frame(16, seconds: 0.25f);
            }
            var before = Spots;
            Frame(seconds: 1 / 60f);
            Assert.All(Spots.Zip(before), spot => Assert.InRange(Vector2.Distance(spot.First, spot.Second), 0, 0.2f));
            // Clamping changes a point outside of the meadow, so equality means that the animal
            // stands inside.
            Assert.All(Spots, spot => Assert.Equal(meadow.Clamp(spot), spot));
            for (int i = 0; i < Spots.Length; i++)
                for (int j = 0; j < i; j++)
                {
                    // Overlap per axis is the side minus the distance, but at least zero. Without
                    // that limit, two animals far apart on both axes would get a positive area
                    // from two negative numbers. With a side of 100 and a distance of (50, 60),
                    // the overlap is 50 × 40, a fifth of the square.
                    var overlap = Vector2.Max(Vector2.Zero, new Vector2(side) - Vector2.Abs(Spots[i] - Spots[j]));
                    Assert.InRange(overlap.X * overlap.Y / (side * side), 0, 0.25f);
                }
        }
    }

    [Fact]
    public void The_pointer_hits_the_front_animal_but_reaches_the_animal_behind_it_through_a_gap()
    {
        GoToZoo(14, 10);
        StandStill();
        var (back, front) = (Slots[0].Object, Slots[1].Object);
        front.LocalPosition = back.LocalPosition = Vector3.Zero;
        front.LocalPosition -= new Vector3(0, 20, 0);
        // A frame without elapsed time lets the game take in the new positions before the animals
        // can move apart.
        Frame(seconds: 0);
        int both = 0, through = 0;
        for (float x = -80; x < 80; x += 4)
        {
            for (float y = -80; y < 80; y += 4)
            {
                var point = Camera.Main.WorldToScreen(back.ToWorld(new(x, y, 0)));
                bool isFront = IsOn(front, point), isBack = IsOn(back, point);
                if (!isFront && !isBack) continue;
                Assert.Same(isFront ? front : back, FindAt(point.xy));
                if (isFront && isBack) both++;
                // Counts points inside the rectangle of the front image at which the front animal
                // itself is not hit, such as a gap between its legs.
                if (isBack && !isFront && Slots[1].Content!.ColliderImage.Object.Area.Contains(
                    Slots[1].Content!.ColliderImage.Object.ToLocal(Camera.Main.ScreenToWorld(point)).xy)) through++;
            }
        }
        // The counts prove that the grid really met both situations. Otherwise the loop could pass
        // without testing them.
        Assert.True(both > 50);
        Assert.True(through > 20);

        static bool IsOn(SceneObject sceneObject, Vector3 point) =>
            sceneObject.Get<SlotPreciseRaycastCatcher>()!.IsHitAt(Camera.Main.ScreenToWorld(point));
    }

    [Fact]
    public void An_animal_that_is_dragged_out_of_the_meadow_stays_at_the_edge_of_the_meadow()
    {
        GoToZoo(3);
        Pointer.Feed(MiddleOf(Slots[0].Object), isDown: true);
        Frame();
        // The target is next to the corner of the screen, far outside of the meadow, so the animal
        // should end at the bottom left corner.
        Pointer.Feed(Vector2.One, isDown: true);
        Frame(2);
        var meadow = Mode.SlotManager.SlotsParent.Area;
        Assert.InRange(Vector2.Distance(Spots[0], meadow.BottomLeft), 0, 0.1f);
        Pointer.Feed(Vector2.One, isDown: false);
        Frame();
    }

    [Fact]
    public void An_animal_dropped_on_another_kind_stays_there_until_the_animals_move_apart()
    {
        GoToZoo(3, 8);
        Drag(Slots[0].Object, Slots[1].Object);
        Mode.SlotInteractionManager.ProcessSlotInteraction(Slots[0], Slots[1]); // in the zoo, not even a direct call swaps two animals
        Assert.Equal([3, 8], Slots.Take(2).Select(slot => ((SlotUnitController)slot.Content!).Level));
        // This is checked before more time passes, because the animals move apart during the next
        // second.
        Assert.InRange(Vector2.Distance(Spots[0], Spots[1]), 0, 40);
        Advance(1);
        foreach (var slot in Slots.Take(2)) Tap(slot);
    }

    [Fact]
    public void A_new_animal_appears_in_free_space_and_a_check_for_free_slots_moves_no_animal()
    {
        GoToZoo(1, 2, 3);
        StandStill();
        Advance(3);
        // The second call stops walks that began during the three seconds, since the positions are
        // compared exactly below.
        StandStill();
        var before = Spots;
        Assert.False(Mode.SlotManager.AreSlotsOccupied());
        Advance(1);
        Assert.Equal(before, Spots);
        Mode.SlotContentManager.AddUnit(4);
        // No frame has passed since the animal was added, so this is the place where it appeared
        // and not one that it was pushed to.
        Assert.All(Spots.Take(3), spot => Assert.InRange(Vector2.Distance(spot, Spots[3]), 70, 1000));
        Assert.True(Mode.SlotManager.AreSlotsOccupied());
    }

    [Fact]
    public void The_animals_of_the_zoo_are_drawn_smaller_if_there_are_more_slots_or_larger_animals()
    {
        const float canvas = 158 / 256f, breath = 0.02f;
        GoToZoo(1);
        var mouse = (SlotUnitController)Slots[0].Content!;
        Assert.Equal(1.68f, Size(), breath);
        Mode.SlotContentManager.AddUnit(16);
        Advance(1.5);
        Assert.Equal(1.68f / 1.8f, Size(), breath);
        Mode.SlotManager.AddSlotController(save: true);
        Advance(1.5);
        // The two factors multiply: 1.68 / 1.8 is about 0.93 with the large animal, and the
        // additional slot reduces it to about 0.85.
        Assert.Equal(1.68f / 1.8f / 1.1f, Size(), breath);
        Assert.Equal(208 / 1.1f, Slots[0].Object.Size.X, 1e-3f);
        Assert.Equal(Size(), mouse.GetScale(), breath);
        Change(GameMode.Main!);
        // The size helper is shared by the game modes, so values left over from the zoo would also
        // change the units of the main mode.
        Assert.Equal((0, 1), (UnitRelativeSizeHelper.Instance.CurrentMaxSize, UnitRelativeSizeHelper.Instance.GlobalMultiplier));

        // Dividing by the scale of the content parent leaves the size of the animal relative to
        // its slot.
        float Size() => mouse.ColliderImage.Object.WorldScale.X / (canvas * Slots[0].ContentParent.WorldScale.X);
    }

    public enum Interruption { Drag, Content, Slot, Hand }

    [Theory]
    [InlineData(Interruption.Drag)]
    [InlineData(Interruption.Content)]
    [InlineData(Interruption.Slot)]
    [InlineData(Interruption.Hand)]
    public void A_walking_animal_stops_if_it_is_dragged_or_removed_or_if_a_slot_or_the_help_hand_appears(Interruption interruption)
    {
        GoToZoo(5, 9);
        var walk = Slots[0].Get<ZooAnimalWalk>()!;
        // Animals set off at a time of their own, so the test waits for a walk and then lets it
        // get under way before it interrupts it.
        Until(() => walk.IsWalking, seconds: 31);
        Advance(0.3);
        switch (interruption)
        {
            case Interruption.Drag: Drag(PlaceOf(Slots[0]), () => new(360, 500)); break;
            case Interruption.Content: Mode.SlotContentManager.RemoveContentFromSlot(Slots[0]); break;
            case Interruption.Slot: Mode.SlotManager.AddSlotController(save: true); break;
            case Interruption.Hand: SceneObject.FindFirst<HelpHandController>()!.ShowTapGuide(Slots[0].Object, Slots[0].Object.Position, force: true); break;
        }
        Assert.False(walk.IsWalking);
        // A second check after four seconds shows that the walk was ended and does not resume
        // shortly afterwards.
        Advance(4);
        Assert.False(walk.IsWalking);
    }
}

public class FreeSpaceTests : GameTest
{
    static readonly Area Ground = new(0, 0, 80, 80);

    [Fact]
    public void An_animal_in_the_meadow_increases_the_animal_density_of_its_own_grid_cell_and_the_cells_around_it()
    {
        var search = new FreeSpaceSearch(Ground);
        search.Add(new(5, 5));
        // The density is the product of one weight per axis: 42/64 in the animal's own column or
        // row, 22/64 one cell away and 1/64 three cells away. Cell (3, 3) therefore gets 1/64 ×
        // 1/64.
        Assert.Equal(42 / 64f * 42 / 64, search.GetDensity(0, 0), 1e-6f);
        Assert.Equal(22 / 64f * 42 / 64, search.GetDensity(1, 0), 1e-6f);
        Assert.Equal(1 / 4096f, search.GetDensity(3, 3), 1e-6f);
        // The search picks among free cells at random, so one call would prove little.
        for (int i = 0; i < 100; i++)
        {
            var (column, row) = search.FindFreeSpace();
            Assert.Equal(0, search.GetDensity(column, row));
        }
    }

    /// <summary>
    /// The cells are 10 units wide here. A point on a border belongs to the lower cell, so 10 gives
    /// column 0 and 10.1 gives column 1, while 500 is limited to the last row, 7.
    /// </summary>
    [Theory]
    [InlineData(10, 10, 0, 0)]
    [InlineData(10.1, 39, 1, 3)]
    [InlineData(-50, 500, 0, 7)]
    public void FreeSpaceSearch_assigns_points_outside_of_the_meadow_to_the_nearest_cell(float x, float y, int column, int row) =>
        Assert.Equal((column, row), new FreeSpaceSearch(Ground).GetCellByPoint(new(x, y)));

    [Fact]
    public void A_short_walk_leads_an_animal_to_a_free_cell_two_cells_away()
    {
        var search = new FreeSpaceSearch(Ground);
        // The point (35, 35) lies in cell (3, 3), and the four results differ from it by two in
        // one axis. With 200 random picks, it is practically certain that each of them turns up.
        var found = Enumerable.Range(0, 200).Select(_ => search.FindFreeSpace(near: new(35, 35))).Distinct().Order();
        Assert.Equal([(1, 3), (3, 1), (3, 5), (5, 3)], found);
        // This point lies in cell (3, 1), which is no longer free and must drop out of the
        // results.
        search.Add(new(35, 15));
        Assert.DoesNotContain((3, 1), Enumerable.Range(0, 200).Select(_ => search.FindFreeSpace(near: new(35, 35))));
    }
}
