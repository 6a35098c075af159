using Engine;
using Framework.Core.Definitions;
using Framework.Persistence.Remote;

namespace Content.Boot;

public static class RemoteValues
{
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

            // Its own is made for long videos.
            ["free_unit_frequency"] = "120",

            ["use_window_reveal_anims"] = "true",
            ["promo_code_button_type"] = "Video",
        },
    });
}
