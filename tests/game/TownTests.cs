namespace Tests;

public class TownTests : ModeTest
{
    static TownStateSO State => SaveData.TownState;

    static TownWorldDefinition World(params bool[][] locks) => new()
    {
        Towns = [.. locks.Select((open, id) => new TownDefinition { ID = id == 2 ? 3 : id, PreunlockedLocks = open })],
    };

    [Fact]
    public void The_first_start_makes_the_towns_and_later_ones_open_what_is_open_by_now()
    {
        State.RegenerateWithUpdatedDefinition(World([true])); // too early
        State.GenerateWorldSaveFiles(World([true], [false, false], [true])); // the third one has an id out of the row
        State.GetTownWorld()!.GetTownStateSaveData(1)!.UnlockLock(0);
        State.GenerateWorldSaveFiles(World([false]));
        State.RegenerateWithUpdatedDefinition(World([false], [false, true]));
        Assert.Equal(["0 True", "1 True True"], State.GetTownWorld()!.Towns.Select(town => $"{town.ID} {string.Join(" ", town.Locks)}"));
        Assert.False(State.GetTownWorld()!.GetTownStateSaveData(1)!.IsLocked);
    }

    [Theory]
    [InlineData(9, "1 9")]
    [InlineData(10, "2 0")]
    [InlineData(25, "3 5")]
    public void Ten_points_are_a_level(int points, string reached)
    {
        State.GenerateWorldSaveFiles(World([true]));
        var told = new List<EventOnTownStatusPointsChanged>();
        UnitorGame.EventAggregator!.Register<EventOnTownStatusPointsChanged>(told.Add);
        var world = State.GetTownWorld()!;
        world.AddStatusPoints(0, points);
        Assert.Equal(reached, $"{world.GetStatusLevel(0)} {world.GetStatusPoints(0)}");
        Assert.Equal(points > 9, Assert.Single(told).LevelUp);
    }

    [Fact]
    public void Parcels_are_found_in_their_town_and_in_the_whole_world()
    {
        State.GenerateWorldSaveFiles(World([true], [true]));
        foreach (var (town, parcel) in new[] { (0, 1), (1, 2), (1, 3), (7, 4) })
            State.AddParcelSaveDataEntry(town, new() { ParcelID = parcel });
        Assert.Equal((1, 2, 0, 3), (State.GetAllEntriesInTheTown(0).Count, State.GetAllEntriesInTheTown(1).Count,
            State.GetAllEntriesInTheTown(7).Count, State.GetAllEntriesInTheWorld().Count));
        Assert.Equal((3, null), (State.GetParcelStateSaveData(1, 3)?.ParcelID, State.GetParcelStateSaveData(0, 3)));
    }

    [Fact]
    public void Buttons_of_parcels_appear_one_after_the_other()
    {
        var town = new TownStateSaveData { ID = 0 };
        for (int id = 0; id < 3; id++) town.AddParcelStateSaveData(new() { ParcelID = id, HasUpgBtnHidden = id > 0 });
        var shown = new List<int>();
        UnitorGame.EventAggregator!.Register<EventOnNextUpgBtnShowingAllowed>(e => shown.Add(e.NewlyAllowedIndex));
        for (int i = 0; i < 4; i++) town.AllowNextUpgBtnShowing();
        Assert.Equal([1, 2], shown);
    }

    [Fact]
    public void Buildings_and_rewards_beyond_the_last_are_the_last_or_none()
    {
        var building = new TownBuildingDefinition(0, [new(30, BuildingSpriteID: 7), new(10, BuildingSpriteID: 8)]);
        Assert.Equal([7, 7, 8, 8], new[] { 0, 1, 2, 9 }.Select(building.GetBuildingSpriteAtLevel));
        var town = new TownDefinition { ID = 0, Buildings = [building], ProgressRewards = [new(CurrencyID.Diamonds, 3), new(CurrencyID.Undefined, 1)] };
        Assert.Equal((3, null), (town.TryGetProgressReward(0)?.Value, town.TryGetProgressReward(1)?.Value));
        Assert.Equal([10, 30], new TownWorldDefinition { Towns = [town] }.GetSortedUpgradePrices());
    }

    [Fact]
    public void Numbers_of_a_building_are_read_from_plain_json_and_written_masked()
    {
        const string plain = """
            {
                "max_upgrade_level": 91, "req_city_status": 92, "city_status_values": [0, 93], "max_generated_amounts": [94, 94.5],
                "seconds_to_generate_max_amounts": [95], "gold_bar_costs": [1e20], "times_to_build": [96], "max_costs_to_skip": [97]
            }
            """;
        var read = JsonDataStorageUtils.Deserialize<BuildingCurrencyGeneratorData>(plain)!;
        string masked = JsonDataStorageUtils.Serialize(read);
        Assert.DoesNotMatch(@"\b9\d(\.5)?\b|1E\+20", masked);
        foreach (var building in new[] { read, JsonDataStorageUtils.Deserialize<BuildingCurrencyGeneratorData>(masked)! })
        {
            Assert.Equal((91, 92, 93), ((int)building.MaxLevel, (int)building.RequiredCityStatus, building.GetCityStatusValue(1)));
            Assert.Equal((94, 94.5, 1e20), (building.GetMaxGeneratedAmount(0), building.GetMaxGeneratedAmount(1), building.GetGoldBarCost(0)));
            Assert.Equal((95, 96, 97), (building.GetSecondsToGenerateMaxAmount(0), building.GetTimeToBuild(0), building.GetMaxCostToSkip(0)));
        }
    }
}
