namespace Game;

/// <summary>Under these keys the notes on what players do list rewards. Whoever reads them relies on that.</summary>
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
