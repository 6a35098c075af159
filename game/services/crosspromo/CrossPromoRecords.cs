namespace Game;

/// <summary>Another game that can be promoted, as the remote configuration describes it.</summary>
public sealed record EventCrossPromotionResourcePackage
{
    public string AppName { get; init; } = "";

    /// <summary>The package name of the promoted game, which is used to find out whether the game is installed.</summary>
    public string AppPackage { get; init; } = "";
    public string AppIconUrl { get; init; } = "";
    public string MainGraphicUrl { get; init; } = "";
    public string VideoId { get; init; } = "";
    public string TaglineId { get; init; } = "";
    public bool HasFullAndroidVersion { get; init; }
    public string AndroidUrl { get; init; } = "";

    public bool HasFullVersionForCurrentPlatform => HasFullAndroidVersion && AndroidUrl != "";
    public string GetStoreListingForCurrentPlatform() => AndroidUrl;
}

/// <summary>An entry in the ordered list of promoted games, with the reward for downloading the game.</summary>
public sealed record CrossPromoOrderItem
{
    /// <summary>The key of the promoted game in the remote catalogue.</summary>
    public string ID { get; init; } = "";
    public CurrencyID RewardCurrencyType { get; init; }
    [Within(0)] public int RewardCurrencyAmount { get; init; }

    /// <summary>The ID of the tagline to show; empty for the default tagline of the promoted game.</summary>
    public string TaglineId { get; init; } = "";

    /// <summary>The ID of the video to show; empty for the default video of the promoted game.</summary>
    public string VideoId { get; init; } = "";
}

public sealed record CrossPromoMaterials
{
    public Dictionary<string, string> VideoURLs { get; init; } = [];
    public Dictionary<string, string> Taglines { get; init; } = [];
}

/// <summary>A promoted game with everything that is shown to promote it.</summary>
public sealed record InjectedAdCrossPromotionResourcePackage
{
    public string ID { get; init; } = "";
    public string Name { get; init; } = "";
    public string TaglineId { get; init; } = "";
    public string Tagline { get; init; } = "";
    public string AppPackage { get; init; } = "";
    public string GameIconUrl { get; init; } = "";
    public string VideoId { get; init; } = "";
    public string VideoUrl { get; init; } = "";
    public string MainGraphicUrl { get; init; } = "";
    public bool HasAndroidVersion { get; init; }
    public string AndroidStoreUrl { get; init; } = "";
    public CurrencyID RewardCurrencyType { get; init; }
    [Within(0)] public int RewardCurrencyAmount { get; init; }

    public bool HasFullVersionForCurrentPlatform => HasAndroidVersion && AndroidStoreUrl != "";
    public string GetStoreListingForCurrentPlatform() => AndroidStoreUrl;

    public CurrencyAmount Reward => new(RewardCurrencyType, RewardCurrencyAmount);
    public int GemsReward => RewardCurrencyType == CurrencyID.Diamonds ? RewardCurrencyAmount : 0;
}
