namespace Content;

public static class RemoteValues
{
    /// <summary>A record resets what it leaves out, so it repeats the level from which the game asks for a rating.</summary>
    const string BuyButton = """{"EnableInstantButtonAutoLvl": true, "LimitInstantButtonAutoLvl": true, "RateAppLvl": 9}""";

    /// <summary>What the game delivers to itself where its code would do something else.</summary>
    [InGlobalData]
    public static readonly Asset<RemoteConfigGlobalData> Table = new(() => new()
    {
        DefaultValues = new Dictionary<string, string>
        {
            // Made for thumbs: with a mouse they merge what was meant for another place.
            ["allow_merge_tolerance_assist"] = "false",
            ["allow_send_to_earn_tolerance_assist"] = "false",
            ["merge_tolerance_angle"] = "15",

            // The big button offers what the player can pay, up to the level of the table.
            ["economy_definition"] = BuyButton,
            ["economy_definition_event"] = BuyButton,

            // Whoever never finds the bin could buy nothing more on a board of different cars.
            ["allow_overwrite_low_units"] = "true",

            // Its own is made for long videos.
            ["free_unit_frequency"] = "120",

            // A road that drives alone earns a third of what it does before the player's eyes.
            ["offline_earnings_settings"] = JsonDataStorageUtils.Serialize(
                new OfflineEarningsSettings { BaseMultiplier = 0.3f, VideoMultiplier = 3, DiamondMultiplier = 5, DiamondCost = 20, UseFailsafe = true }),

            ["use_window_reveal_anims"] = "true",
            ["promo_code_button_type"] = "Video",
            ["shop_free_gems"] = JsonDataStorageUtils.Serialize(new ShopFreeGemsConfig { Multiplier = 2 }),
            ["special_offers_v2"] = JsonDataStorageUtils.Serialize(Products.SpecialOffers),

            ["leaderboards_enabled"] = """{"android":true,"ios":true,"other":true}""",

            // From the fifth place of the board on.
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
