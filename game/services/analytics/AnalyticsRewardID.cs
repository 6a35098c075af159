namespace Game;

/// <summary>
/// The keys of rewards in the recorded analytics events. They must not change, because the evaluation of the events relies on them.
/// </summary>
public static class AnalyticsRewardID
{
    public const string UnitLevel = "unitLvl";
    public const string Gems = "gems";
    public const string SpeedUpSeconds = "speedUp";
    public const string EarningsX5Seconds = "coinsX5";
    public const string GoldenBoxes = "goldBox";
    public const string LegendaryBoxes = "legBox";
    public const string TimeSkipSeconds = "timeSkip";
    public const string AdRemove = "adRemove";
}
