namespace Content;

/// <summary>The prizes of the lucky wheel, and the colours of its segments.</summary>
public static class WheelPool
{
    /// <summary>The prizes of the lucky wheel, anticlockwise from the bottom of the wheel.</summary>
    public static readonly Asset<WeightedRewardPool> Prizes = new(() => new()
    {
        RemoteKey = "lucky_wheel_prizes",
        Rewards =
        [
            new(1, new(RewardTypes.TimeSkip, 240) { VisualSize = RewardVisualSize.Major }),
            new(30, new(RewardTypes.SpeedUp, 150) { VisualSize = RewardVisualSize.Icon }),
            new(10, new(RewardTypes.GoldenBoxes, 4) { VisualSize = RewardVisualSize.Icon }),
            new(27, new(RewardTypes.EarningsMultiplier, 60) { VisualSize = RewardVisualSize.Icon }),
            new(12, new(RewardTypes.RareCurrency, 10) { VisualSize = RewardVisualSize.Icon }),
            new(0.5f, new(RewardTypes.RareCurrency, 100) { VisualSize = RewardVisualSize.Major, IsJackpot = true }),
            new(3, new(RewardTypes.RareCurrency, 25) { VisualSize = RewardVisualSize.Minor }),
            new(16.5f, new(RewardTypes.TimeSkip, 30) { VisualSize = RewardVisualSize.Minor }),
        ],
    });

    /// <summary>
    /// The colours of the wheel's segments, in the order of <see cref="Prizes"/>. After the last colour the first one is used again.
    /// </summary>
    public static IReadOnlyList<Color> Colors =>
    [
        Color.FromRgb(0x9A5BFF), Color.FromRgb(0x2FA8FF), Color.FromRgb(0x3FCB62), Color.FromRgb(0xFFC928),
        Color.FromRgb(0xFF5A5F), Color.FromRgb(0x22D3C5), Color.FromRgb(0xFF6FAE), Color.FromRgb(0xFF8A1F),
        Color.FromRgb(0xB4DE3C),
    ];
}
