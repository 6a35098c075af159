/*
 * Checks prices, unit offers, upgrades, bonuses, player levels and remote settings by calling
 * Economy and the tables that it reads. Most tests call Open, which puts the best discovered unit
 * into _state and creates an Economy on it; xUnit makes a new object of this class for each test
 * case, so cases do not share _state. Remote values are set before the economy is opened.
 * Listeners write to Log, and TakeLog returns the entries joined by spaces, so the expected
 * strings also fix the order of events.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Tests;

/// <summary>Tests prices, rewards and upgrades, mostly with the tables of the main game mode.</summary>
public class EconomyTests : ModeTest
{
    readonly EconomyStateSO _state = new();

    /// <summary>
    /// The Economy goes on reading _state after this call, but other values that the constructor
    /// evaluates, such as the player's experience, must be in _state before it.
    /// </summary>
    Economy Open(int bestUnit = 1)
    {
        _state.CurrentLastUnitLevelDiscovered = bestUnit;
        return new(Economies.Main, _state, CurrencyID.Coins, CurrencyID.Diamonds, CurrencyID.UpgCoins);
    }

    /// <summary>
    /// For a best unit of 6, level 2 is the highest one sold for coins, levels 3 and 4 cost
    /// diamonds, and level 5 is locked. The instant-buy level can be lower than the highest coin
    /// level: it is 20 for a best unit of 30, although level 26 still costs coins.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 2, 1)]
    [InlineData(4, 4, 2, 1)]
    [InlineData(5, 4, 2, 1)]
    [InlineData(6, 5, 3, 2)]
    [InlineData(10, 9, 7, 6)]
    [InlineData(30, 29, 27, 20)]
    public void The_shop_sells_higher_unit_levels_after_better_units_are_discovered(int best, int locked, int diamonds, int instant)
    {
        var economy = Open(best);
        Assert.Equal((locked, diamonds, instant),
            (economy.LevelOfFirstItemLockedForBuy, economy.LevelOfFirstItemForDiamonds, economy.GetInstantBuyUnitLevel(double.MaxValue)));
        // A locked level has the default value as its price. Math.Max matters for the first row,
        // where level 1 counts as the first locked level but still has a coin price.
        Assert.Equal(default, economy.GetUnitShopPrice(Math.Max(locked, diamonds)));
        Assert.Equal(CurrencyID.Coins, economy.GetUnitShopPrice(diamonds - 1).ID);
        if (diamonds >= locked) return;
        Assert.Equal(new(CurrencyID.Diamonds, economy.GetUnitDefinition(diamonds).DiamondPrice), economy.GetUnitShopPrice(diamonds));
    }

    /// <summary>
    /// Each purchase adds 10 %, and the result is rounded to a whole number before the discount:
    /// 600 × 1.1^10 = 1556.245 becomes 1556, and ten discounts of 2 % leave 1556 × 0.8 = 1244.8.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 600)]
    [InlineData(1, 0, 660)]
    [InlineData(10, 0, 1556)]
    [InlineData(10, 10, 1244.8)]
    public void A_unit_costs_more_after_each_purchase_and_less_with_discount_upgrades(int bought, int discounts, double price)
    {
        var economy = Open();
        for (int i = 0; i < discounts; i++) economy.ClaimShopUpgrade(UpgradeType.Discount);
        // Discounts notify this listener too, so it is added after them; the log then has one
        // entry per purchase.
        economy.GetUnitDefinition(2).OnPriceChanged.AddListener(() => Log.Add("changed"));
        for (int i = 0; i < bought; i++)
        {
            double next = economy.GetNextUnitCoinPrice(2).Value;
            economy.IncrementNumUnitsBought(2);
            Assert.Equal(next, economy.GetUnitCoinPrice(2).Value);
        }
        Assert.Equal((price, bought), (Math.Round(economy.GetUnitCoinPrice(2).Value, 3), Log.Count));
        Assert.Throws<ArgumentException>(() => economy.GetUnitCoinPrice(0));
    }

    [Fact]
    public void Buying_units_with_diamonds_raises_the_prices_of_all_units_sold_for_diamonds()
    {
        var economy = Open(10);
        for (int level = 6; level <= 9; level++)
        {
            // Each lambda needs its own copy, because a for loop has one variable for all rounds
            // and every listener would log its final value, 10.
            int number = level;
            economy.GetUnitDefinition(level).OnPriceChanged.AddListener(() => Log.Add($"{number}"));
        }
        economy.IncrementNumUnitsBoughtWithDiamonds();
        Assert.Equal("7 8", TakeLog());
        // With the purchase above, these are 25 purchases of 1 % each: 11 × 1.25 = 13.75 is
        // rounded to 14.
        for (int i = 1; i < 25; i++) economy.IncrementNumUnitsBoughtWithDiamonds();
        Assert.Equal((14, 15), (economy.GetUnitShopPrice(7).Value, economy.GetUnitShopPrice(8).Value)); // 25 % more than 11 and 12 diamonds, rounded
    }

    [Fact]
    public void Price_listeners_are_notified_after_discounts_and_new_unit_discoveries()
    {
        var economy = Open(10);
        economy.GetUnitDefinition(7).OnPriceChanged.AddListener(() => Log.Add($"{economy.GetUnitShopPrice(7).ID}"));
        economy.GetUnitDefinition(2).OnPriceChanged.AddListener(() => Log.Add($"{economy.GetUnitShopPrice(2).Value:0}"));
        economy.ClaimShopUpgrade(UpgradeType.Discount);
        // The discounts are added, not multiplied: 600 × (1 - 0.02 - 0.5) = 288, whereas 600 ×
        // 0.98 × 0.5 would be 294.
        economy.SetPrestigeUpgradeValue(PrestigeUpgradeType.UnitPriceDiscount, 0.5f);
        // The levels sold for diamonds move up by one, so level 7 now costs coins.
        economy.CurrentLastUnitLevelDiscovered = 11;
        Assert.Equal("588 Diamonds 288 Diamonds 288 Coins", TakeLog());
    }

    /// <summary>
    /// Steps of 0.4 lead to 0.4, 0.8 and then 1 instead of 1.2. One more call still triggers the
    /// event, with 0 as the new value, while the stored bonus stays 1. A limit of 0 in these rows
    /// means no limit.
    /// </summary>
    [Theory]
    [InlineData(PrestigeUpgradeType.Speed, 0.4f, 1, "0.4 0.8 1 max 0 max")]
    [InlineData(PrestigeUpgradeType.Speed, 0.5f, 0, "0.5 1")]
    [InlineData(PrestigeUpgradeType.Autoplay, 0.6f, 1, "1 max 0 max 0 max")] // this bonus is rounded to whole numbers
    public void A_town_raises_a_permanent_bonus_in_steps_but_not_beyond_the_limit_that_the_town_defines(
        PrestigeUpgradeType type, float step, float limit, string reported)
    {
        var economy = Open();
        var town = new TownDefinition { ID = 0, UpgradeType = type, UpgradeValueToAdd = step, UpgradeAmountLimit = limit, HasUpgradeLimit = limit > 0 };
        UnitorGame.EventAggregator!.Register<EventOnPrestigeUpgradeValueChanged>(e => Log.Add($"{e.NewValue:0.#}{(e.UpgradeReachedMaxAmount ? " max" : "")}"));
        // Each expected word except "max" is the value reported by one call, so the text also
        // gives the number of calls.
        for (int i = 0; i < reported.Split(' ').Count(static word => word != "max"); i++) economy.AddToPrestigeUpgradeValue(town);
        Assert.Equal((reported, 1), (TakeLog(), economy.GetPrestigeUpgradeValue(type)));
    }

    [Fact]
    public void A_large_gain_of_experience_raises_the_player_level_several_times()
    {
        var economy = Open();
        // Leaving the levels 1 to 6 costs 5, 10, 12, 43, 50 and 60 points. Each level signal comes
        // after its cost is subtracted; the experience signal comes once at the end, with the
        // remaining 65 points and the whole gain.
        economy.SignalOnPlayerLevelReached.AddListener(level => Log.Add($"{level}:{economy.PlayerLevelXP}"));
        economy.SignalOnPlayerXPChanged.AddListener((xp, gain, _) => Log.Add($"{xp}+{gain}"));
        economy.AddPlayerXP(245);
        Assert.Equal("2:240 3:230 4:218 5:175 6:125 7:65 65+245", TakeLog());
        Assert.Equal((9, 5), (economy.AvailableMergeSlots, economy.RoadSlots));
        Assert.Equal((1, 1200), (economy.GetRewardByLevel(7, Economy.LevelUpRewardType.ParkingLot), economy.GetRewardByLevel(7, default)));
        Assert.Equal((9, -1), (economy.GetNextSlotUnlockLvl(9), economy.GetNextSlotUnlockLvl(12)));
    }

    /// <summary>
    /// Leaving level 3 costs 12 points, so 17 points lead to level 4 with 5 left. The constructor
    /// does this, so the state must be filled before Open.
    /// </summary>
    [Fact]
    public void If_a_loaded_save_has_enough_experience_for_the_next_player_level_the_level_rises_at_once()
    {
        (_state.PlayerLevel, _state.PlayerXP) = (3, 17);
        var economy = Open();
        Assert.Equal((4, 5), (economy.GetPlayerLevel(), economy.PlayerLevelXP));
    }

    /// <summary>The player gets diamonds at the levels 3, 6, 10, 14 and 15, and at all levels from 17 on.</summary>
    [Theory]
    [InlineData(1, "1 3 6 10")]
    [InlineData(10, "1 3 6 10")]
    [InlineData(11, "10 14 15 17")]
    [InlineData(64, "62 63 64 65")] // a player level that is higher than the number of cars in the game
    public void Each_progress_bar_of_the_level_up_pop_up_shows_three_levels_at_which_the_player_gets_diamonds(int playerLevel, string levels) =>
        Assert.Equal(levels, Bar(playerLevel));

    /// <summary>
    /// From level 17 on, each bar spans three levels and starts where the previous one ends, so one
    /// starts at 998. Its last number would be 1001 and is cut to 1000.
    /// </summary>
    [Fact]
    public void At_the_highest_possible_player_level_the_progress_bar_of_the_level_up_pop_up_ends_with_this_level() =>
        Assert.Equal("998 999 1000 1000", Bar(1000));

    /// <summary>
    /// Index 0 is the start of the bar, which is also the end of the previous bar, as 10 is for
    /// player level 11.
    /// </summary>
    string Bar(int playerLevel)
    {
        var economy = Open();
        return string.Join(" ", Enumerable.Range(0, 4).Select(index => economy.GetPlayerLevelOnBar(index, playerLevel)));
    }

    [Fact]
    public void Economy_tables_multiply_their_numbers_by_the_given_power_of_a_thousand()
    {
        // An offset is an exponent of 1000: 2.5 × 1000^3 = 2.5e9. One offset stands before its
        // number and the other after it, so the order of the properties must not matter.
        var unit = Read<UnitLevelData>("""{"BasePriceOffset": 3, "BasePrice": 2.5, "EarningsPerSec": 4, "EarningsPerSecOffset": 1}""");
        Assert.Equal((2.5e9, 4_000), (unit.BasePrice.Value, unit.EarningsPerSec.Value));
        // A price set in code is not multiplied, although an offset of 3 was read before.
        unit.BasePrice = 7;
        Assert.Equal(7, unit.BasePrice.Value);
        Assert.Equal(1.5e6, Read<UserLevelData>("""{"level_up_reward": 1.5, "level_up_reward_offset": 2}""").LevelUpReward.Value);

        static T Read<T>(string json) => JsonDataStorageUtils.GlobalJsonSerializer.Deserialize<T>(new JsonTextReader(new StringReader(json)))!;
    }

    [Fact]
    public void A_bought_shop_upgrade_applies_at_once_and_levels_above_the_last_one_count_as_the_last()
    {
        var economy = Open();
        economy.SignalOnUpdateEarnings.AddListener(() => Log.Add("earnings"));
        economy.SignalOnUpdateSpeed.AddListener(() => Log.Add("speed"));
        economy.SignalOnShopUpgradePurchased.AddListener((type, level) => Log.Add($"{type}{level}"));
        UnitorGame.EventAggregator!.Register<EventShopUpgradeReceived>(e => Log.Add($"pop-up:{e.UpgradeType}{e.Level}"));
        // The first Track level costs 5,000 coins, and a refused purchase must change nothing and
        // raise no signal.
        Assert.Equal(Economy.PurchaseUpgradeResult.InsufficientFunds, economy.PurchaseShopUpgrade(UpgradeType.Track));
        Assert.Equal((0, "", 1000), (economy.GetShopUpgradeCurrentLevel(UpgradeType.Track), TakeLog(), Wallet.GetCurrency(CurrencyID.Coins)));

        Wallet.SetCurrency(new(CurrencyID.Coins, 135_000));
        Assert.Equal(2, economy.GetNumAffordableUpgradeLevels(UpgradeType.Track, 135_000));
        Assert.Equal(4, economy.GetNumAffordableUpgradeTypes(135_000));
        // must not allocate memory, because the game calls this method whenever the player gets coins
        Assert.Equal(0, Garbage.Of(100, _ => economy.GetNumAffordableUpgradeTypes(135_000)));
        Assert.Equal(Economy.PurchaseUpgradeResult.Success, economy.PurchaseShopUpgrade(UpgradeType.Track));
        Assert.Equal(Economy.PurchaseUpgradeResult.Success, economy.PurchaseShopUpgrade(UpgradeType.Speed));
        // For each purchase, the signal for the changed effect comes first, then the one for the
        // purchase, then the pop-up event.
        Assert.Equal("earnings Track1 pop-up:Track1 speed Speed1 pop-up:Speed1", TakeLog());
        Assert.Equal((30_000, 4.2), (Wallet.GetCurrency(CurrencyID.Coins), Math.Round(economy.GetUnitEarnings(1), 6)));

        // The Track table ends at level 10 with 0.5. A stored level of 12 is read as 10, but
        // asking for the price of level 11 is an error.
        _state.SetUpgradeLevel(UpgradeType.Track, 12);
        Assert.Equal(0.5, economy.GetShopUpgradeValueAtCurrentLevel(UpgradeType.Track), 6);
        Assert.Throws<ArgumentOutOfRangeException>(() => economy.GetShopUpgradePrice(UpgradeType.Track, 11));
        Assert.Throws<ArgumentException>(() => economy.GetShopUpgradeCurrentLevel(UpgradeType.OfflineEarningsCap));
    }

    [Fact]
    public void Permanent_bonuses_are_added_to_the_effects_of_shop_upgrades()
    {
        var (economy, town) = (Open(), SaveData.TownState);
        // The bonuses are saved after the economy was created, so it has to read them when it
        // calculates.
        town.SetPrestigeUpgradeValue(PrestigeUpgradeType.UpgradesDiscount, 0.5f);
        town.SetPrestigeUpgradeValue(PrestigeUpgradeType.EarningsPercentage, 0.25f);
        town.SetPrestigeUpgradeValue(PrestigeUpgradeType.UnitPriceDiscount, 0.95f);
        // This pays for exactly both purchases at half price: 5,000 / 2 + 50,000 / 2.
        Wallet.SetCurrency(new(CurrencyID.Coins, 27_500));
        Assert.Equal(2_500, economy.GetShopUpgradePrice(UpgradeType.Track, 1).Value);
        Assert.Equal(1, economy.GetNumAffordableUpgradeLevels(UpgradeType.Discount, 27_500));
        economy.PurchaseShopUpgrade(UpgradeType.Track);
        economy.PurchaseShopUpgrade(UpgradeType.Discount);
        Assert.Equal(0, Wallet.GetCurrency(CurrencyID.Coins));
        // The bonuses are added first: 4 × (1 + 0.05 + 0.25) = 5.2, whereas 4 × 1.05 × 1.25 would
        // be 5.25.
        Assert.Equal(5.2, economy.GetUnitEarnings(1), 6);
        Assert.Equal(20, economy.GetUnitCoinPrice(1).Value, 3); // the total discount is limited to 90 %
    }

    [Fact]
    public void A_reset_of_shop_upgrades_and_unit_prices_keeps_permanent_bonuses()
    {
        var economy = Open();
        economy.SetPrestigeUpgradeValue(PrestigeUpgradeType.EarningsPercentage, 0.25f);
        // Level 5 means 0.25 for Track and 0.1 for Discount, hence 4 × (1 + 0.25 + 0.25) = 6 and
        // 660 × 0.9 = 594.
        foreach (var type in new[] { UpgradeType.Track, UpgradeType.Discount }) economy.SetShopUpgradeLevel(type, 5);
        economy.IncrementNumUnitsBought(2);
        Assert.Equal((6, 594), (economy.GetUnitEarnings(1), Math.Round(economy.GetUnitCoinPrice(2).Value, 3)));

        economy.GetUnitDefinition(2).OnPriceChanged.AddListener(() => Log.Add($"{economy.GetUnitCoinPrice(2).Value}"));
        // The first call removes the discount, which gives 660; the second forgets the purchase,
        // which gives 600. The permanent bonus keeps earnings at 4 × 1.25 = 5.
        economy.ResetShortTermUpgrades();
        economy.ResetUnitsBoughtRecord();
        Assert.Equal((5, "660 600"), (economy.GetUnitEarnings(1), TakeLog()));
    }

    /// <summary>
    /// A result of -1 means no chance. For a best unit of 10, level 9 is locked and level 3 is too
    /// low, while level 8 can become 9, a level that the shop itself does not sell.
    /// </summary>
    [Theory]
    [InlineData(5, 4, -1, -1)]
    [InlineData(10, 9, -1, -1)]
    [InlineData(10, 8, 5, 9)]
    [InlineData(10, 6, 15, 8)]
    [InlineData(10, 3, -1, -1)]
    public void Only_the_best_units_for_sale_have_a_chance_of_a_free_upgrade_to_a_higher_level(int best, int level, int chance, int better)
    {
        var economy = Open(best);
        Assert.Equal((chance, better), (economy.GetFreeUpgradeChance(level), economy.GetFreeUpgradeLvl(level)));
    }

    /// <summary>
    /// 14 hours count as 13, and 100 hours are cut to 24 and count as 18.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(14, 12 + 2 * 0.5)]
    [InlineData(100, 12 + 12 * 0.5)]
    public void Offline_earnings_per_hour_are_halved_after_12_hours_of_absence_and_stop_after_24_hours(double hours, double worth) =>
        Assert.Equal(worth * 3600, Open().GetOfflineEarningsSimulatedSecondsLegacy(hours * 3600));

    [Fact]
    public void The_units_in_boxes_get_better_when_the_player_discovers_better_units()
    {
        var economy = Open(5);
        int[] free = [.. Enumerable.Range(0, 200).Select(_ => economy.GetFreeUnitBoxLevel())];
        Assert.Equal([1, 2], free.Distinct().Order());
        // With equal chances, level 1 is expected 100 times with a standard deviation of about 7,
        // so chance alone hardly ever leaves this range.
        Assert.InRange(free.Count(level => level == 1), 70, 130);
        int last = CarLevels.All.Count, beyond = last + 10;
        economy.CurrentLastUnitLevelDiscovered = beyond;
        Assert.Equal((last - 10, last - 9), (economy.GetFreeUnitBoxLevel(), economy.GetGoldenBoxLevel()));
        // The setter ignores a lower level, so the best unit stays as it was.
        economy.CurrentLastUnitLevelDiscovered = 3;
        Assert.Equal(beyond, economy.CurrentLastUnitLevelDiscovered);
    }

    [Fact]
    public void Leftover_upgrade_currency_is_exchanged_for_coins_when_an_Economy_object_is_created()
    {
        // One unit of this currency is worth 10,000 coins, so the starting 1,000 coins become
        // 31,000.
        Wallet.AddCurrency(new(CurrencyID.UpgCoins, 3));
        Open();
        Assert.Equal((31_000, 0), (Wallet.GetCurrency(CurrencyID.Coins), Wallet.GetCurrency(CurrencyID.UpgCoins)));
    }

    /// <summary>
    /// A placeholder in the JSON of a remote value. <see cref="SetRemoteEconomy"/> replaces it with a list of all numbers from 1 to the
    /// number of cars.
    /// </summary>
    const string Each = "EACH";

    /// <summary>
    /// Attribute arguments must be constants, but the number of cars is known only at run time, so
    /// the list is filled in here.
    /// </summary>
    void SetRemoteEconomy(string record) =>
        SetRemotely("economy_definition", record.Replace(Each, string.Join(",", Enumerable.Range(1, CarLevels.All.Count))));

    /// <summary>
    /// The second argument lists the resulting prices of the unit levels 1, 2 and 10, and then the factors by which these prices grow.
    /// </summary>
    [Theory]
    [InlineData("""{"DiamondPrices": [9]}""", "200 600 3000000000, 1.1 1.1 1")]
    [InlineData("""{"BasePriceOverrides": null, "PriceGrowCoeffs": [1.2]}""", "200 600 3000000000, 1.2 1.2 1.2")]
    [InlineData("""{"BasePriceOverrides": [7, 1500]}""", "7 1500 3000000000, 1.1 1.1 1")]
    [InlineData($$"""{"BasePriceOverrides": [{{Each}}, 99], "PriceGrowCoeffs": [1.2, 1.3]}""", "1 2 10, 1.2 1.3 1.3")]
    [InlineData("""{"BasePriceOverrides": "many"}""", "200 600 3000000000, 1.1 1.1 1")]
    public void Remote_economy_settings_replace_unit_prices_and_price_growth_factors_only_if_the_settings_contain_them(string record, string result)
    {
        // A price list replaces only the levels it covers, so two entries leave level 10
        // unchanged, and entries beyond the last car are ignored. The last growth factor also
        // applies to all higher levels. Null or a value of the wrong type counts as missing.
        SetRemoteEconomy(record);
        UnitLevelData[] units = [.. new[] { 1, 2, 10 }.Select(Economies.Main.Value.GetUnitDefinition)];
        var growth = units.Select(unit => unit.PriceCoeff.ToString(CultureInfo.InvariantCulture));
        Assert.Equal(result, $"{string.Join(" ", units.Select(unit => unit.BasePrice))}, {string.Join(" ", growth)}");
        Assert.Equal(600, Economies.Event.Value.GetUnitDefinition(2).BasePrice.Value);
    }

    /// <summary>
    /// A remote value replaces the settings of an economy. A setting that is missing in the remote value gets the default in
    /// <see cref="RemoteEconomyDefinition"/>.
    /// </summary>
    [Theory]
    [InlineData(null, 2, 9)] // the server sends no remote value, so the game uses the one in its own class RemoteValues
    [InlineData("{}", 2, 10)]
    [InlineData("{\"NumUnitsLockedForBuy\": 5}", 5, 10)]
    public void Remote_economy_settings_define_how_many_units_are_not_for_sale_and_at_which_unit_level_a_rating_is_requested(
        string? record, int locked, int rating)
    {
        if (record != null) SetRemotely("economy_definition_event", record);
        var table = SmallEconomy();
        (table.NumberOfUnitsLockedForBuy, table.RateAppUnitLevel) = (3, 12);
        // The 3 and 12 set above occur in none of the expected results, so an update that leaves
        // either setting untouched fails the test.
        table.OnRemoteUpdate();
        Assert.Equal((locked, rating), (table.NumberOfUnitsLockedForBuy, table.RateAppUnitLevel));
    }

    [Theory]
    [InlineData("", 50_000, 6)]
    [InlineData("", 16_000, 5)]
    [InlineData("", 0, 1)]
    [InlineData($$""", "LimitInstantButtonAutoLvl": true, "InstantBuyLvls": [3, 3, 3, 3, 3, {{Each}}]""", 1e9, 5)]
    public void With_a_remote_flag_the_instant_buy_button_offers_the_best_affordable_unit_up_to_an_optional_level_limit(string limit, double coins, int level)
    {
        SetRemoteEconomy($"{{\"EnableInstantButtonAutoLvl\": true{limit}}}");
        // Level 6 is the best one sold for coins, and level 1 is offered even without money. The
        // limit comes from the list entry for the player's best unit: the tenth entry, after five
        // times 3 and the numbers 1 to 4, is 5.
        Assert.Equal(level, Open(10).GetInstantBuyUnitLevel(coins));
    }

    /// <summary>The player's best unit has level 10.</summary>
    [Theory]
    [InlineData("""{"NumUnitsForDiamonds": 5}""", 3)]
    [InlineData("""{"NumUnitsLockedForBuy": 6}""", 2)]
    [InlineData("""{"NumUnitsForDiamonds": 5, "EnableInstantButtonAutoLvl": true, "LimitInstantButtonAutoLvl": true}""", 3)]
    public void The_instant_buy_button_never_offers_a_unit_that_is_locked_or_costs_diamonds(string record, int level)
    {
        // Diamond levels lie directly below the locked ones. Five of them below level 9 start at
        // 4, which leaves 3; with six units locked, level 5 is the first locked one, two diamond
        // levels start at 3, and 2 is left.
        SetRemoteEconomy(record);
        var economy = Open(10);
        Assert.Equal((level, CurrencyID.Coins), (economy.GetInstantBuyUnitLevel(1e9), economy.GetUnitShopPrice(level).ID));
    }

    [Theory]
    [InlineData("[5]", 5)]
    [InlineData("[]", 0)]
    [InlineData("[-1]", int.MaxValue)]
    [InlineData("[5, -1]", int.MaxValue)]
    [InlineData("[-1, 3]", 13)]
    [InlineData("[-1, -1, 2, 7]", 13)]
    [InlineData("\"x\"", 5)]
    public void A_remote_value_can_change_the_unit_level_that_unlocks_a_feature(string levels, int level)
    {
        // A final -1 locks the feature at every normal level, an empty list unlocks it from the
        // start, and text instead of a list gives level 5.
        SetRemotely("unlock_lvls", $"{{\"Quests\": {levels}}}");
        var features = Economies.Features.Value;
        Assert.Equal((level, true), (features.GetUnlockLevel("Quests"), features.IsFeatureUnlocked("Quests", level)));
        Assert.False(features.IsFeatureUnlocked("Quests", level - 1) || features.IsFeatureUnlocked("Unheard", 30));
    }

    /// <summary>The values of an upgrade can have changed since the player bought it, through an update or a remote value.</summary>
    [Fact]
    public void Owned_upgrades_use_the_new_values_after_the_upgrade_table_has_changed()
    {
        var economy = Play(Skins.Cars, economy: Economies.Main).Economy;
        foreach (var upgrade in economy.GetDefinedShopUpgrades())
        {
            economy.ClaimShopUpgrade(upgrade.Type);
            upgrade.Levels = [new() { Value = 0.5f }];
        }
        // The new economy must combine the saved upgrade levels with the changed table: 4 × 1.5 =
        // 6 for the earnings and 200 × 0.5 = 100 for the price.
        economy = Play(Skins.Cars, economy: Economies.Main).Economy;
        Assert.Equal((6, 100), (economy.GetUnitEarnings(1), economy.GetUnitShopPrice(1).Value));
    }

    /// <param name="values">The values of the upgrade's levels from 1 on; null if the upgrade keeps its own levels.</param>
    /// <param name="price">The price of level 1; 0 if there is no such level.</param>
    [Theory]
    [InlineData("""[{"Value": 0.5, "PriceBase": 2.5, "PriceUnit": 2}, {"Value": 0.7}]""", "0.5 0.7", 2.5e6)]
    [InlineData("[]", "", 0)]
    [InlineData("""[{"Value": 0.5, "PriceBase": 1}, {"Value": -1}]""", null, 5_000)]
    [InlineData("7", null, 5_000)]
    public void A_valid_remote_value_replaces_the_levels_of_a_shop_upgrade(string levels, string? values, double price)
    {
        // A list is accepted or rejected as a whole: one negative value makes the upgrade keep its
        // own ten levels. An empty list is valid and leaves no levels. PriceUnit is an exponent of
        // 1000, so 2.5 with unit 2 is 2.5e6.
        SetRemotely("shopupgrade_levels", $"{{\"Track\": {levels}}}");
        var economy = Open();
        Assert.Equal(values ?? "0.05 0.1 0.15 0.2 0.25 0.3 0.35 0.4 0.45 0.5", Values(UpgradeType.Track));
        if (price > 0) Assert.Equal(price, economy.GetShopUpgradePrice(UpgradeType.Track, 1).Value);
        Assert.Equal("150 300 450 600", Values(UpgradeType.Nitro));

        string Values(UpgradeType type) => string.Join(' ', Enumerable.Range(1, economy.GetShopUpgradeMaxLevel(type))
            .Select(level => economy.GetShopUpgradeLevelDefinition(type, level).Value.ToString("0.##", CultureInfo.InvariantCulture)));
    }

    [Theory]
    [InlineData("shopupgrade_levels", 7, 5_000)]
    [InlineData("shopupgrade_levels_event", 5_000, 7)]
    public void The_main_game_and_the_events_have_separate_remote_values_for_the_levels_of_shop_upgrades(string key, double main, double inEvent)
    {
        // Without PriceUnit the price is 7 as written; the other economy keeps its 5,000.
        SetRemotely(key, """{"Track": [{"PriceBase": 7}]}""");
        Assert.Equal((main, inEvent), (Price(Economies.Main), Price(Economies.Event)));

        static double Price(EconomyDefinition economy) => economy.GetShopUpgradeDefinition(UpgradeType.Track)!.GetLevelDefinition(1).Price;
    }
}
