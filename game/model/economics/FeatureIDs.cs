namespace Game;

/// <summary>The ids of the game's features. They must not change, because save files and remote values contain them.</summary>
public static class FeatureIDs
{
    public const string AutoMerge = "AutoMerge";
    public const string BoostBox = "BoostBox";
    public const string FreeUpgrade = "FreeUpgrade";
    public const string Leaderboards = "Leaderboards";
    public const string LuckyWheel = "LuckyWheel";
    public const string MysteryBox = "MysteryBox";
    public const string Quests = "Quests";
    public const string Shop = "Shop";
    public const string ShopFreeGems = "ShopFreeGems";
    public const string SpeedUp = "SpeedUp";
    public const string TimePotions = "TimePotions";

    /// <summary>Returns the ids of all features.</summary>
    public static IReadOnlyList<string> GetList() => [.. typeof(FeatureIDs).GetFields().Select(static id => (string)id.GetRawConstantValue()!)];
}
