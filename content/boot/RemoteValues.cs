namespace Content;

public static class RemoteValues
{
    /// <summary>
    /// Remote values for the economy. Without <c>RateAppLvl</c>, the unit level from which the game asks for a rating would be reset to 10.
    /// </summary>
    const string Economy = """{"EnableInstantButtonAutoLvl": true, "LimitInstantButtonAutoLvl": true, "RateAppLvl": 9}""";

    /// <summary>
    /// The remote values that apply until a server sends others. A key is missing here if its default in the code suits this game.
    /// </summary>
    [InGlobalData]
    public static readonly Asset<RemoteConfigGlobalData> Table = new(() => new()
    {
        DefaultValues = new Dictionary<string, string>
        {
            // This help for imprecise drops is made for touch screens. With a mouse, it would merge units that the player wants to drop on
            // another slot.
            ["allow_merge_tolerance_assist"] = "false",
            ["allow_send_to_earn_tolerance_assist"] = "false",
            ["merge_tolerance_angle"] = "15",

            // The buy button offers the best unit that the player can pay for, up to a limit that depends on the player's best unit.
            ["economy_definition"] = Economy,
            ["economy_definition_event"] = Economy,

            // On a full board without a pair to merge, a bought unit can replace an item of a lower level. Otherwise, a player who never
            // uses the bin could not buy anything.
            ["allow_overwrite_low_units"] = "true",

            // The player gets free units by watching videos. The default wait of 20 seconds between them is meant for longer videos than
            // those of this game.
            ["free_unit_frequency"] = "120",

            // While the player is away, units earn about a third of what they earn during play.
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
