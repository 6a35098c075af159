using Framework.Persistence.Remote;
using Newtonsoft.Json;

namespace Game.Earning.Offline;

/// <summary>A remote record resets what it leaves out to the values here, which are not those of a game without one.</summary>
public sealed record OfflineEarningsSettings
{
    public static readonly OfflineEarningsSettings BuiltIn = new()
    {
        BaseMultiplier = 0.2f,
        VideoMultiplier = 10,
        DiamondMultiplier = 100,
        DiamondCost = 30,
    };

    /// <summary>How much less a second away is worth than a second on the road, without a limit.</summary>
    public float BaseMultiplier { get; init; } = 0.4f;
    public int VideoMultiplier { get; init; } = 5;
    public int DiamondMultiplier { get; init; } = 50;
    public int DiamondCost { get; init; } = 15;

    /// <summary>Sends the best unit out when nobody was on the road.</summary>
    public bool UseFailsafe { get; init; }

    /// <summary>With a limit every second up to it counts in full.</summary>
    public double LimitSeconds { get; init; } = double.MaxValue;

    /// <summary>An advert may follow the window.</summary>
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public bool AllowInterstitialOnClose { get; init; } = true;

    public static OfflineEarningsSettings Read(RemoteConfigValue value)
    {
        if (!value.TryGetTypedValue(out OfflineEarningsSettings? settings)) throw new FormatException("it is no record of settings");
        return settings! with
        {
            VideoMultiplier = Math.Max(1, settings.VideoMultiplier),
            LimitSeconds = settings.LimitSeconds > 0 ? settings.LimitSeconds : double.MaxValue,
        };
    }
}
