using System.Text.Json;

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
            ["offline_earnings_settings"] = JsonSerializer.Serialize(
                new OfflineEarningsSettings { BaseMultiplier = 0.3f, VideoMultiplier = 3, DiamondMultiplier = 5, DiamondCost = 20, UseFailsafe = true }),

            ["use_window_reveal_anims"] = "true",
            ["promo_code_button_type"] = "Video",
            ["shop_free_gems"] = JsonSerializer.Serialize(new ShopFreeGemsConfig { Multiplier = 2 }),
            ["special_offers_v2"] = JsonSerializer.Serialize(Products.SpecialOffers),

            ["leaderboards_enabled"] = """{"android":true,"ios":true,"other":true}""",

            // From the fifth place of the board on.
            ["slot_construction_config"] = """
                {
                  "enabled": true,
                  "skip_sec_per_ad": 600,
                  "defs": [
                    { "sec": 5, "cost": 300 },
                    { "sec": 10, "cost": 1.5, "cost_offset": 1 },
                    { "sec": 15, "cost": 4, "cost_offset": 1 },
                    { "sec": 20, "cost": 8, "cost_offset": 1 },
                    { "sec": 60, "cost": 30, "cost_offset": 1 },
                    { "sec": 180, "cost": 200, "cost_offset": 1 },
                    { "sec": 600, "cost": 1.5, "cost_offset": 2 },
                    { "sec": 1800, "cost": 6, "cost_offset": 2 }
                  ]
                }
                """,
            ["slot_construction_auto_finish_on_skip"] = "true",
        },
    });
}
