namespace Game;

/// <summary>Tells whether the lucky wheel is available, and how many spins the player can still get for videos.</summary>
public static class LuckyWheel
{
    /// <summary>A remote setting that hides the lucky wheel from the players.</summary>
    public static readonly RemoteFlag IsHidden = new("hide_lucky_wheel", false);

    static readonly PerRun<RegeneratingCurrency> FreeSpins = new(() =>
    {
        var spins = new CountPerMode("ads_per_day", 3);
        spins.FollowMode();
        GameMode.OnGameModeChanged.AddListener(spins.FollowMode);
        return spins.Count;
    });

    /// <summary>How many spins the player can still get for videos in the current game mode.</summary>
    public static RegeneratingCurrency AdsPerDay => FreeSpins.Value;

    /// <summary>Whether the lucky wheel is available to a player whose best unit has this level.</summary>
    public static bool IsOpen(int bestUnitLevel) => !IsHidden && GlobalData.Get<FeatureUnlockLevels>()!.IsFeatureUnlocked(FeatureIDs.LuckyWheel, bestUnitLevel);
}
