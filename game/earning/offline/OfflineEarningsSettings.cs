namespace Game;

/// <summary>
/// The settings of the offline earnings. If remote settings leave out a value, the default of that property applies, not the value in
/// <see cref="BuiltIn"/>.
/// </summary>
public sealed record OfflineEarningsSettings
{
    public static readonly OfflineEarningsSettings BuiltIn = new()
    {
        BaseMultiplier = 0.2f,
        VideoMultiplier = 10,
        DiamondMultiplier = 100,
        DiamondCost = 30,
    };

    /// <summary>The factor for earnings while the player is away. Ignored if <see cref="LimitSeconds"/> sets a limit.</summary>
    [Within(0)] public float BaseMultiplier { get; init; } = 0.4f;

    /// <summary>The factor for the offline earnings after a video, at least 1.</summary>
    [Within(0)] public int VideoMultiplier { get; init => field = Math.Max(1, value); } = 5;
    [Within(1)] public int DiamondMultiplier { get; init; } = 50;
    [Within(0)] public int DiamondCost { get; init; } = 15;

    /// <summary>Whether the best unit is sent out to earn if no unit was earning while the player was away.</summary>
    public bool UseFailsafe { get; init; }

    /// <summary>
    /// How many seconds of an absence are paid, with the full earnings. The rest of the absence is not paid. 0 or less means that there is
    /// no limit.
    /// </summary>
    public double LimitSeconds { get; init => field = value > 0 ? value : double.MaxValue; } = double.MaxValue;

    /// <summary>
    /// Whether an advert may follow when the window with the offline earnings closes. The type is nullable, because a remote value can
    /// contain null for this setting. The setting then stays true.
    /// </summary>
    public bool? AllowInterstitialOnClose { get; init; } = true;
}
