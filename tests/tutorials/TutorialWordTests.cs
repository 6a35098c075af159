/*
 * Sets up boards from short strings and checks which slot a reference finds, which conditions
 * hold, and what a box from a tutorial does. A string describes four slots from left to right: a
 * number is a unit of that level, a b before it marks a closed box, a star marks a unit on the
 * road, and a dot is an empty slot. The two dictionaries give each reference and condition a
 * readable name for the test rows.
 */
namespace Tests;

/// <summary>Tests how tutorials check conditions on the board, and how they find the slots to point at.</summary>
public class TutorialWordTests : BoardTest
{
    /// <summary>
    /// With four slots, index 8 lies beyond the board and has to give null instead of an error.
    /// Order 7 likewise exceeds the number of equal units.
    /// </summary>
    readonly Dictionary<string, ATutorialSceneObjectReference> References = new()
    {
        ["second place"] = new SlotReference { SlotIndex = 1 },
        ["ninth place"] = new SlotReference { SlotIndex = 8 },
        ["best"] = new HighestLevelSlot(),
        ["twin of the best"] = new HighestLevelCompatibleSlot(),
        ["first equal"] = new MergeableSlot(),
        ["eighth equal"] = new MergeableSlot { Order = 7 },
        ["free box"] = new UnitBoxFromShopReference { BoxQuality = BoxQuality.Free },
        ["bought box"] = new UnitBoxFromShopReference(),
    };

    readonly Dictionary<string, ICondition> Conditions = new()
    {
        ["road"] = new HasEarningArea(),
        ["best is out"] = new IsHighestLevelUnitEarning(),
        ["one is out"] = new NumUnitsOnRoad { ActivationVal = 1 },
        ["two places taken"] = new NumSlotOccupiedWithUnits { ActivationVal = 2, ActivationRule = ComparisonActivationRule.EqualsTo },
        ["beyond unit 4"] = new LastUnitLevelDiscovered { ActivationVal = 4, ActivationRule = ComparisonActivationRule.GreaterThan },
        ["never in the shop"] = new NumTimesFeatureVisited { FeatureID = "Shop", ActivationRule = ComparisonActivationRule.EqualsTo },
    };

    /// <summary>
    /// The best unit and its twin are sought among open units: in "1 3 b5 3" the box is passed over
    /// and the first 3 wins. Equal units are different: in "3 3 5* b5" the pair of level 5 beats
    /// the pair of level 3, although one is on the road and the other in a box, so order 0 gives
    /// slot 2 and order 7 gives slot 3.
    /// </summary>
    [Theory]
    [InlineData("1 2 3 4", "second place", 1)]
    [InlineData("1 2 3 4", "ninth place", null)]
    [InlineData("1 3 b5 3", "best", 1)]
    [InlineData("b1 . . .", "best", null)]
    [InlineData("1 3 b3 3", "twin of the best", 3)]
    [InlineData("1 3 b3 1", "twin of the best", null)]
    [InlineData("3 3 5* b5", "first equal", 2)]
    [InlineData("3 3 5* b5", "eighth equal", 3)]
    [InlineData("1 2 3 4", "first equal", null)]
    [InlineData("1 b2 b1 .", "free box", 1)]
    [InlineData("1 b2 b1 .", "bought box", null)]
    public void References_in_a_tutorial_such_as_the_best_unit_lead_to_the_matching_slot_or_to_null_if_there_is_none(string board, string name, int? slotIndex)
    {
        Mode.Economy.CurrentLastUnitLevelDiscovered = 5;
        Board = board;
        var found = References[name].GetValue();
        Assert.Equal(slotIndex is { } index ? Slots[index].Object : null, found);
    }

    /// <summary>
    /// A unit on the road keeps its slot, so "1 2* . ." has two places taken. A box counts as well:
    /// "2 1* b1 ." has three, and the condition for exactly two fails.
    /// </summary>
    [Theory]
    [InlineData("1 2* . .", "road, best is out, one is out, two places taken, never in the shop")]
    [InlineData("2 1* b1 .", "road, one is out, never in the shop")]
    [InlineData(". . . .", "road, never in the shop")]
    public void Tutorials_can_check_how_many_slots_are_taken_and_which_units_are_on_the_road(string board, string holds)
    {
        Board = board;
        // The names are joined in the order in which the dictionary declares them, so the expected
        // strings have to keep that order.
        Assert.Equal(holds, string.Join(", ", Conditions.Where(condition => condition.Value.Evaluate()).Select(condition => condition.Key)));
    }

    [Fact]
    public void A_box_from_a_tutorial_stays_closed_until_the_player_taps_it()
    {
        // One slot is free, so it is certain where the first box lands and that a second finds no
        // room.
        Board = "1 . 3 4";
        var bring = new SpawnUnitBox { UnitLevel = 2 };
        bring.Execute();
        bring.Execute(); // does nothing, because the board is full
        // The long wait shows that this box does not open by itself.
        Advance(15);
        Assert.Equal("1 b2 3 4", Board);
        Tap(Slots[1]);
        Assert.Equal("1 2 3 4", Board);
    }
}
