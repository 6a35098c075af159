namespace Tests;

/// <summary>Checks the economy tables of all game modes. Most mistakes in them would show only after hours of play.</summary>
public class EconomyTableTests() : GameTest(GameStart.Assembly)
{
    static readonly int[] TidySlotCounts = [4, 5, 6, 8, 9, 10, 11, 12];

    [Fact]
    public void Each_unit_costs_more_than_one_unit_of_the_previous_level_and_earns_more_than_two_such_units()
    {
        Assert.All(Assets.All<EconomyDefinition>(), economy =>
        {
            Assert.All(economy.UnitDefinitions, unit => Assert.True(unit is { SecPerLoop: > 0, PriceCoeff: >= 1 }));
            foreach (var (worse, better) in economy.UnitDefinitions.Zip(economy.UnitDefinitions.Skip(1)))
            {
                Assert.True(better.BasePrice > worse.BasePrice && better.SecPerLoop < worse.SecPerLoop);
                Assert.True(better.EarningsPerSec > 2 * worse.EarningsPerSec);
            }
        });
    }

    [Fact]
    public void Free_and_golden_boxes_contain_only_discovered_units_and_the_instant_buy_button_offers_only_units_that_cost_coins()
    {
        foreach (var definition in Assets.All<EconomyDefinition>())
        {
            var state = new EconomyStateSO();
            var economy = new Economy(definition, state, CurrencyID.Coins, CurrencyID.Diamonds, CurrencyID.UpgCoins);
            for (int best = 1; best <= definition.GetMaxUnitLevel(); best++)
            {
                state.CurrentLastUnitLevelDiscovered = best;
                Assert.Equal(CurrencyID.Coins, economy.GetUnitShopPrice(economy.GetInstantBuyUnitLevel(0)).ID);
                Assert.InRange(economy.GetFreeUnitBoxLevel(), 1, best);
                Assert.InRange(economy.GetGoldenBoxLevel(), 1, best);
            }
        }
    }

    [Fact]
    public void The_free_unit_for_a_video_is_better_than_the_average_unit_in_a_free_box_and_never_gets_worse_when_the_player_discovers_a_better_unit()
    {
        Assert.All(Assets.All<EconomyDefinition>(), definition =>
        {
            int before = 0;
            for (int best = 1; best <= definition.GetMaxUnitLevel(); best++)
            {
                int free = definition.GetUnitDefinition(best).FreeUnitLevel;
                double boxed = definition.FreeUnitBoxLevels[best - 1].Average(unit => unit.Level);
                Assert.True(free >= before && (free == 0 || free > boxed), $"{definition.Name}: unit {free} with unit {best}, after {before}");
                before = free;
            }
        });
    }

    /// <summary>
    /// Players who get units as gifts or for diamonds merge less, and therefore get new slots later. If all units on a full board were
    /// different, none of them could merge. So the board needs more slots than there are unit levels from the buy button's unit to the best
    /// unit.
    /// </summary>
    [Fact]
    public void Players_who_get_units_as_gifts_or_for_diamonds_still_have_enough_board_slots_to_go_on_merging()
    {
        // Players who spend about 200 diamonds on units can reach unit level 9 with few coins. Level 16 takes about 1,000 diamonds; the
        // test ends there.
        const int maxLevelWithFewCoins = 9, maxLevel = 16;
        const double savingSeconds = 10 * 60;
        foreach (var definition in Assets.All<EconomyDefinition>())
        {
            var economy = new Economy(definition, new() { PlayerLevel = 1 }, CurrencyID.Coins, CurrencyID.Diamonds, CurrencyID.UpgCoins);
            for (int best = 1; best <= Math.Min(definition.GetMaxUnitLevel(), maxLevel); best++)
            {
                economy.CurrentLastUnitLevelDiscovered = best;
                // at low levels, the player is assumed to have only the coins that the best unit earns in ten minutes
                double coins = best <= maxLevelWithFewCoins ? savingSeconds * economy.GetUnitEarnings(best) : double.PositiveInfinity;
                int offered = Math.Min(economy.GetInstantBuyUnitLevel(coins), economy.GetBestAffordableUnitLevel(coins));
                int differentUnits = best - offered + 1;
                Assert.True(economy.AvailableMergeSlots > differentUnits, $"{definition.Name}: {economy.AvailableMergeSlots} places with unit {best}");

                // Adds the experience from the merges that the player needs to discover the next unit.
                for (int level = Math.Max(1, economy.LevelOfFirstItemLockedForBuy - 1); level <= best; level++)
                    economy.AddPlayerXP((1 << Math.Max(0, best - 1 - level)) * economy.GetUnitMergeXP(level));
            }
        }
    }

    [Fact]
    public void Selling_a_merged_unit_never_pays_more_than_the_units_merged_into_it_have_cost()
    {
        const int merges = 10; // the sold unit can result from up to 1,024 bought units (2 to the power of 10) that were merged
        foreach (var definition in Assets.All<EconomyDefinition>())
        {
            var economy = new Economy(definition, new(), CurrencyID.Coins, CurrencyID.Diamonds, CurrencyID.UpgCoins);
            for (int sold = 1; sold <= definition.GetMaxUnitLevel(); sold++)
            {
                double paid = SlotInteractionManager.GetSaleAmount(economy, sold).Value;
                for (int bought = Math.Max(1, sold - merges); bought <= sold; bought++)
                    Assert.InRange(paid, 0, Math.Pow(2, sold - bought) * economy.GetUnitCoinPrice(bought).Value);
            }
        }
    }

    /// <summary>
    /// Compares each player level with the unit level of the same number, because players reach both at about the same time.
    /// </summary>
    [Fact]
    public void Each_level_up_reward_is_at_most_what_the_unit_of_that_level_earns_in_an_hour()
    {
        const double hour = 3600;
        Assert.All(Assets.All<EconomyDefinition>(), economy => Assert.All(
            economy.UserDefinitions.Zip(economy.UnitDefinitions),
            level => Assert.InRange(level.First.LevelUpReward.Value, 0, hour * level.Second.EarningsPerSec.Value)));
    }

    /// <summary>The player's cars can improve much faster than the player's level.</summary>
    [Fact]
    public void With_each_best_car_from_13_on_a_new_player_level_brings_at_least_ten_minutes_of_earnings_even_if_it_is_only_level_17()
    {
        const double tenMinutes = 10 * 60;
        for (int best = 13; best <= CarLevels.All.Count; best++)
        {
            var state = new EconomyStateSO { CurrentLastUnitLevelDiscovered = best, PlayerLevel = 16 };
            var economy = new Economy(Economies.Main, state, CurrencyID.Coins, CurrencyID.Diamonds, CurrencyID.UpgCoins);
            economy.AddPlayerXP(economy.GetPlayerNextLevelXPRequirement());
            double earnings = Enumerable.Range(0, economy.RoadSlots).Sum(distance => economy.GetUnitEarnings(best - distance));
            Assert.True(economy.GetRewardByLevel(17, Economy.LevelUpRewardType.Coins) >= tenMinutes * earnings, $"car {best}");
        }
    }

    [Fact]
    public void Higher_player_levels_need_more_experience_and_never_have_fewer_slots()
    {
        Assert.All(Assets.All<EconomyDefinition>(), economy =>
        {
            Assert.All(economy.UserDefinitions, level => Assert.True(level.LevelUpExp > 0 && TidySlotCounts.Contains(level.LevelBoardSlots)));
            foreach (var (lower, higher) in economy.UserDefinitions.Zip(economy.UserDefinitions.Skip(1)))
            {
                Assert.True(higher.LevelUpExp > lower.LevelUpExp);
                Assert.True(higher.LevelBoardSlots >= lower.LevelBoardSlots && higher.LevelTrackSlots >= lower.LevelTrackSlots);
            }
        });
    }

    /// <summary>A simulated player who played an event for four hours a day reached player level 44.</summary>
    [Fact]
    public void The_progress_bar_of_the_level_up_pop_up_shows_three_levels_with_diamonds_even_after_days_of_constant_play()
    {
        const int maxLevel = 100;
        foreach (var definition in Assets.All<EconomyDefinition>())
        {
            var economy = new Economy(definition, new() { PlayerLevel = 1 }, CurrencyID.Coins, CurrencyID.Diamonds, CurrencyID.UpgCoins);
            for (int level = 1; level <= maxLevel; level++)
            {
                int[] bar = [.. Enumerable.Range(0, 4).Select(position => economy.GetPlayerLevelOnBar(position, level))];
                Assert.Equal(bar.Distinct().Order(), bar);
                Assert.InRange(level, bar[0], bar[^1]);
                Assert.All(bar.Skip(1), shown => Assert.True(economy.GetRewardByLevel(shown, Economy.LevelUpRewardType.Diamonds) > 0));
            }
        }
    }

    [Fact]
    public void Each_feature_has_a_unit_level_at_which_it_is_unlocked() =>
        Assert.Equal(FeatureIDs.GetList().Order(), Economies.Features.Value.UnlockLevels.Keys.Order());

    [Fact]
    public void Each_shop_upgrade_has_texts_and_gets_better_and_more_expensive_with_each_level()
    {
        Assert.All(Assets.All<EconomyDefinition>().SelectMany(economy => economy.ShopUpgradeDefinitions), upgrade =>
        {
            Assert.All([upgrade.NameTerm, upgrade.DescTerm, upgrade.LevelDescTerm], text => Assert.True(Terms.Has(text.Term), text.Term));
            Assert.Equal(0, new EconomyStateSO().GetUpgradeLevelByType(upgrade.Type));
            for (int level = 2; level <= upgrade.GetMaxLevel(); level++)
            {
                var (before, now) = (upgrade.GetLevelDefinition(level - 1), upgrade.GetLevelDefinition(level));
                Assert.True(now.Value > before.Value && now.Price > before.Price);
            }
        });
    }
}
