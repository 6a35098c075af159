namespace Tests;

/// <summary>What the game relies on in the tables of every mode. Most of it would show only after hours of play.</summary>
public class EconomyTableTests() : GameTest(GameStart.Assembly)
{
    static readonly int[] TidyPlaces = [4, 5, 6, 8, 9, 10, 11, 12];

    [Fact]
    public void Each_unit_earns_more_than_two_of_the_level_before_and_costs_more()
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
    public void Whatever_the_best_unit_is_something_can_be_bought_and_won()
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

    /// <summary>
    /// They bring no experience, and so no places. If the best unit and all down to the one that the buy control offers filled the board,
    /// nothing would merge or give way any more. Early on, minutes on the road must pay what it offers.
    /// </summary>
    [Fact]
    public void Who_merges_only_gifts_and_units_for_diamonds_still_has_a_place_for_the_next()
    {
        const int early = 9, last = 16; // so far two hundred diamonds bring him, and a thousand
        const double patience = 10 * 60;
        foreach (var definition in Assets.All<EconomyDefinition>())
        {
            var economy = new Economy(definition, new() { PlayerLevel = 1 }, CurrencyID.Coins, CurrencyID.Diamonds, CurrencyID.UpgCoins);
            for (int best = 1; best <= Math.Min(definition.GetMaxUnitLevel(), last); best++)
            {
                economy.CurrentLastUnitLevelDiscovered = best;
                double coins = best <= early ? patience * economy.GetUnitEarnings(best) : double.PositiveInfinity;
                int offered = Math.Min(economy.GetInstantBuyUnitLevel(coins), economy.GetBestAffordableUnitLevel(coins));
                int different = best - offered + 1;
                Assert.True(economy.AvailableMergeSlots > different, $"{definition.Name}: {economy.AvailableMergeSlots} places with unit {best}");

                // A second one like the best, out of the dearest for sale, and the two merge.
                for (int level = Math.Max(1, economy.LevelOfFirstItemLockedForBuy - 1); level <= best; level++)
                    economy.AddPlayerXP((1 << Math.Max(0, best - 1 - level)) * economy.GetUnitMergeXP(level));
            }
        }
    }

    [Fact]
    public void Nobody_gets_rich_by_merging_cheap_units_for_the_bin()
    {
        const int merges = 10; // a thousand units to buy for one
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

    /// <summary>Whoever reaches a level has about the unit of that level.</summary>
    [Fact]
    public void No_level_brings_more_than_an_hour_on_the_road()
    {
        const double hour = 3600;
        Assert.All(Assets.All<EconomyDefinition>(), economy => Assert.All(
            economy.UserDefinitions.Zip(economy.UnitDefinitions),
            level => Assert.InRange(level.First.LevelUpReward.Value, 0, hour * level.Second.EarningsPerSec.Value)));
    }

    [Fact]
    public void Each_player_level_takes_more_experience_and_never_takes_places_away()
    {
        Assert.All(Assets.All<EconomyDefinition>(), economy =>
        {
            Assert.All(economy.UserDefinitions, level => Assert.True(level.LevelUpExp > 0 && TidyPlaces.Contains(level.LevelBoardSlots)));
            foreach (var (lower, higher) in economy.UserDefinitions.Zip(economy.UserDefinitions.Skip(1)))
            {
                Assert.True(higher.LevelUpExp > lower.LevelUpExp);
                Assert.True(higher.LevelBoardSlots >= lower.LevelBoardSlots && higher.LevelTrackSlots >= lower.LevelTrackSlots);
            }
        });
    }

    [Fact]
    public void Each_feature_has_its_unit() => Assert.Equal(FeatureIDs.GetList().Order(), Economies.Features.Value.UnlockLevels.Keys.Order());

    [Fact]
    public void Each_upgrade_has_its_texts_and_gets_better_and_dearer()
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
