namespace Game;

/// <summary>By these features stand in the table of <see cref="FeatureUnlockLevels"/>, and the player's visits in his file.</summary>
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

    /// <summary>All of them.</summary>
    public static IReadOnlyList<string> GetList() => [.. typeof(FeatureIDs).GetFields().Select(static id => (string)id.GetRawConstantValue()!)];
}
