namespace Content;

public static class RemoteValues
{
    /// <summary>
    /// Remote values for the economy. Without <c>RateAppLvl</c>, the unit level from which the game asks for a rating would be reset to 10.
    /// </summary>
    const string Economy = """{"EnableInstantButtonAutoLvl": true, "LimitInstantButtonAutoLvl": true, "RateAppLvl": 9}""";

    /// <summary>
    /// The remote values that are built into the game. Each one applies unless another usable value is loaded for its key, for example from
    /// a server. A key is missing here if its default in the code suits this game.
    /// </summary>
    [InGlobalData]
    public static readonly Asset<RemoteConfigGlobalData> Table = new(() => new()
    {
        DefaultValues = new Dictionary<string, string>
        {
            // Switches off the help for imprecise drops, because it also changes exact ones: a unit that is dropped on another slot could
            // be merged or sent to the road instead.
            ["allow_merge_tolerance_assist"] = "false",
            ["allow_send_to_earn_tolerance_assist"] = "false",
            ["merge_tolerance_angle"] = "15",

            // The buy button offers the best unit that the player can pay for, up to a limit that depends on the player's best unit.
            ["economy_definition"] = Economy,
            ["economy_definition_event"] = Economy,

            // On a full board without a pair to merge, a unit that is bought with coins can replace an item of a lower level. Otherwise,
            // the player would have to make room first, for example with the bin.
            ["allow_overwrite_low_units"] = "true",

            // The waiting time after a free unit, in seconds. The player gets free units by watching videos.
            ["free_unit_frequency"] = "120",

            // If the player is away for more than a few minutes, units earn 30% of what they earn during play. Upgrades raise this share,
            // and it falls after some hours.
            ["offline_earnings_settings"] = JsonDataStorageUtils.Serialize(
                new OfflineEarningsSettings { BaseMultiplier = 0.3f, VideoMultiplier = 3, DiamondMultiplier = 5, DiamondCost = 20, UseFailsafe = true }),

            ["use_window_reveal_anims"] = "true",
            ["promo_code_button_type"] = "Video",
            ["shop_free_gems"] = JsonDataStorageUtils.Serialize(new ShopFreeGemsConfig { Multiplier = 2 }),
            ["special_offers_v2"] = JsonDataStorageUtils.Serialize(Products.SpecialOffers),

            ["leaderboards_enabled"] = """{"android":true,"ios":true,"other":true}""",

            // The time and the cost of building slots, beginning with the fifth slot of the board.
            ["slot_construction_config"] = JsonDataStorageUtils.Serialize(new SlotConstructionConfig
            {
                IsSwitchedOn = true,
                SkipSecPerAd = 600,
                Definitions =
                [
                    new() { ConstructionDurationSeconds = 5, CostBase = 300 },
                    new() { ConstructionDurationSeconds = 10, CostBase = 1.5, CostOffset = 1 },
                    new() { ConstructionDurationSeconds = 15, CostBase = 4, CostOffset = 1 },
                    new() { ConstructionDurationSeconds = 20, CostBase = 8, CostOffset = 1 },
                    new() { ConstructionDurationSeconds = 60, CostBase = 30, CostOffset = 1 },
                    new() { ConstructionDurationSeconds = 180, CostBase = 200, CostOffset = 1 },
                    new() { ConstructionDurationSeconds = 600, CostBase = 1.5, CostOffset = 2 },
                    new() { ConstructionDurationSeconds = 1800, CostBase = 6, CostOffset = 2 },
                ],
            }),
            ["slot_construction_auto_finish_on_skip"] = "true",
        },
    });
}
