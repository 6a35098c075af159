namespace Game;

/// <summary>What the wheel is to the rest of the game.</summary>
public static class LuckyWheel
{
    /// <summary>For whoever runs the game.</summary>
    public static readonly RemoteFlag IsHidden = new("hide_lucky_wheel", false);

    static readonly PerRun<RegeneratingCurrency> FreeSpins = new(() =>
    {
        var spins = new CountPerMode("ads_per_day", 3);
        spins.FollowMode();
        GameMode.OnGameModeChanged.AddListener(spins.FollowMode);
        return spins.Count;
    });

    /// <summary>The spins for a video that the player has left in the mode that he plays.</summary>
    public static RegeneratingCurrency AdsPerDay => FreeSpins.Value;

    /// <summary>Whether the player can go there with that unit as his best.</summary>
    public static bool IsOpen(int bestUnit) => !IsHidden && GlobalData.Get<FeatureUnlockLevels>()!.IsFeatureUnlocked(FeatureIDs.LuckyWheel, bestUnit);
}
