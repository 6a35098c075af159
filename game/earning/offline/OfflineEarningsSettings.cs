namespace Game;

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
    [Within(0)] public float BaseMultiplier { get; init; } = 0.4f;

    /// <summary>With 0 a video gives no more than there is without one.</summary>
    [Within(0)] public int VideoMultiplier { get; init => field = Math.Max(1, value); } = 5;
    [Within(1)] public int DiamondMultiplier { get; init; } = 50;
    [Within(0)] public int DiamondCost { get; init; } = 15;

    /// <summary>Sends the best unit out when nobody was on the road.</summary>
    public bool UseFailsafe { get; init; }

    /// <summary>With a limit, which is above 0, every second up to it counts in full.</summary>
    public double LimitSeconds { get; init => field = value > 0 ? value : double.MaxValue; } = double.MaxValue;

    /// <summary>An advert may follow the window.</summary>
    public bool AllowInterstitialOnClose { get; init; } = true;
}
