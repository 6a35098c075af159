/*
 * Checks the saved state of towns and the definitions from which it is created. The tests of
 * locks, status points and parcels share SaveData.TownState, which needs GenerateWorldSaveFiles
 * before a town can be read or changed. The remaining tests build a town, a building or a
 * generator directly and need no saved world. Where an event is expected, its listener is
 * registered at the event aggregator before the action that raises it.
 */
namespace Tests;

public class TownTests : ModeTest
{
    static TownStateSO State => SaveData.TownState;

    /// <summary>
    /// Makes one town per argument, whose values become its PreunlockedLocks. The ID equals the
    /// position, except that the third town gets 3 instead of 2, which breaks the sequence.
    /// </summary>
    static TownWorldDefinition World(params bool[][] locks) => new()
    {
        Towns = [.. locks.Select((open, id) => new TownDefinition { ID = id == 2 ? 3 : id, PreunlockedLocks = open })],
    };

    [Fact]
    public void GenerateWorldSaveFiles_keeps_saved_towns_and_a_changed_town_definition_can_open_but_not_close_their_locks()
    {
        State.RegenerateWithUpdatedDefinition(World([true])); // must have no effect, because there are no towns yet
        // World() gives the third town the invalid ID 3, so only the first two towns are created
        State.GenerateWorldSaveFiles(World([true], [false, false], [true]));
        // Town 1 now has the locks True False, which differs from its definition, so the following
        // calls show whether saved progress is kept.
        State.GetTownWorld()!.GetTownStateSaveData(1)!.UnlockLock(0);
        // A world is already saved, so this call must change nothing: town 1 survives although
        // this definition lacks it, and town 0 stays open.
        State.GenerateWorldSaveFiles(World([false]));
        // A lock ends up open if it was open in the save or is open in the new definition. Town 0
        // keeps True despite false, and the second lock of town 1 turns from False to True.
        State.RegenerateWithUpdatedDefinition(World([false], [false, true]));
        Assert.Equal(["0 True", "1 True True"], State.GetTownWorld()!.Towns.Select(town => $"{town.ID} {string.Join(" ", town.Locks)}"));
        Assert.False(State.GetTownWorld()!.GetTownStateSaveData(1)!.IsLocked);
    }

    /// <summary>
    /// Levels start at 1, and the points left over count towards the next level. For example, 25
    /// points give 1 + 2 = 3 levels and leave 5 points.
    /// </summary>
    [Theory]
    [InlineData(9, "1 9")]
    [InlineData(10, "2 0")]
    [InlineData(25, "3 5")]
    public void A_town_reaches_the_next_status_level_with_every_ten_status_points(int points, string reached)
    {
        State.GenerateWorldSaveFiles(World([true]));
        var events = new List<EventOnTownStatusPointsChanged>();
        UnitorGame.EventAggregator!.Register<EventOnTownStatusPointsChanged>(events.Add);
        var world = State.GetTownWorld()!;
        world.AddStatusPoints(0, points);
        Assert.Equal(reached, $"{world.GetStatusLevel(0)} {world.GetStatusPoints(0)}");
        // One call raises one event, even when 25 points cross two levels at once.
        Assert.Equal(points > 9, Assert.Single(events).LevelUp);
    }

    [Fact]
    public void Saved_parcels_of_land_can_be_listed_for_one_town_and_for_the_whole_world()
    {
        State.GenerateWorldSaveFiles(World([true], [true]));
        // Town 7 is not in the world, so its parcel must be dropped: its list is empty and the
        // world counts 1 + 2 = 3 entries.
        foreach (var (town, parcel) in new[] { (0, 1), (1, 2), (1, 3), (7, 4) })
            State.AddParcelSaveDataEntry(town, new() { ParcelID = parcel });
        Assert.Equal((1, 2, 0, 3), (State.GetAllEntriesInTheTown(0).Count, State.GetAllEntriesInTheTown(1).Count,
            State.GetAllEntriesInTheTown(7).Count, State.GetAllEntriesInTheWorld().Count));
        // A parcel is found by town and ID together. Parcel 3 belongs to town 1, so asking town 0
        // for it gives null.
        Assert.Equal((3, null), (State.GetParcelStateSaveData(1, 3)?.ParcelID, State.GetParcelStateSaveData(0, 3)));
    }

    [Fact]
    public void The_upgrade_buttons_of_the_parcels_of_land_in_a_town_appear_one_after_another()
    {
        var town = new TownStateSaveData { ID = 0 };
        for (int id = 0; id < 3; id++) town.AddParcelStateSaveData(new() { ParcelID = id, HasUpgBtnHidden = id > 0 });
        var shown = new List<int>();
        UnitorGame.EventAggregator!.Register<EventOnNextUpgBtnShowingAllowed>(e => shown.Add(e.NewlyAllowedIndex));
        // The button of parcel 0 is visible from the start. The first two calls reveal parcels 1
        // and 2, and the other two find nothing hidden and raise no event.
        for (int i = 0; i < 4; i++) town.AllowNextUpgBtnShowing();
        Assert.Equal([1, 2], shown);
    }

    [Fact]
    public void A_town_building_above_its_last_level_shows_its_last_sprite_and_undefined_town_rewards_are_null()
    {
        var building = new TownBuildingDefinition(0, [new(30, BuildingSpriteID: 7), new(10, BuildingSpriteID: 8)]);
        // Level 1 uses the first entry and level 2 the second. Levels outside the list take the
        // nearest entry, so 0 gives sprite 7 and 9 gives sprite 8.
        Assert.Equal([7, 7, 8, 8], new[] { 0, 1, 2, 9 }.Select(building.GetBuildingSpriteAtLevel));
        var town = new TownDefinition { ID = 0, Buildings = [building], ProgressRewards = [new(CurrencyID.Diamonds, 3), new(CurrencyID.Undefined, 1)] };
        Assert.Equal((3, null), (town.TryGetProgressReward(0)?.Value, town.TryGetProgressReward(1)?.Value));
        Assert.Equal([10, 30], new TownWorldDefinition { Towns = [town] }.GetSortedUpgradePrices());
    }

    [Fact]
    public void The_numbers_of_a_town_building_are_read_from_plain_json_but_written_obfuscated()
    {
        // The numbers that are looked for later are 91 to 97, 94.5 and 1e20, so that one pattern
        // can find any of them in the written text.
        const string plain = """
            {
                "max_upgrade_level": 91, "req_city_status": 92, "city_status_values": [0, 93], "max_generated_amounts": [94, 94.5],
                "seconds_to_generate_max_amounts": [95], "gold_bar_costs": [1e20], "times_to_build": [96], "max_costs_to_skip": [97]
            }
            """;
        var read = JsonDataStorageUtils.Deserialize<BuildingCurrencyGeneratorData>(plain)!;
        string masked = JsonDataStorageUtils.Serialize(read);
        Assert.DoesNotMatch(@"\b9\d(\.5)?\b|1E\+20", masked);
        // Runs the same checks on the object read from plain numbers and on the one read back from
        // the masked text, so both forms must load to equal values.
        foreach (var building in new[] { read, JsonDataStorageUtils.Deserialize<BuildingCurrencyGeneratorData>(masked)! })
        {
            Assert.Equal((91, 92, 93), ((int)building.MaxLevel, (int)building.RequiredCityStatus, building.GetCityStatusValue(1)));
            Assert.Equal((94, 94.5, 1e20), (building.GetMaxGeneratedAmount(0), building.GetMaxGeneratedAmount(1), building.GetGoldBarCost(0)));
            Assert.Equal((95, 96, 97), (building.GetSecondsToGenerateMaxAmount(0), building.GetTimeToBuild(0), building.GetMaxCostToSkip(0)));
        }
    }
}
