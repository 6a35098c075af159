namespace Game;

/// <summary>Another title of the same house.</summary>
public sealed record EventCrossPromotionResourcePackage
{
    public string AppName { get; init; } = "";

    /// <summary>By which this computer knows the title, if it is installed.</summary>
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

/// <summary>When a title has its turn, and what the player gets for it.</summary>
public sealed record CrossPromoOrderItem
{
    /// <summary>Its key in the catalogue.</summary>
    public string ID { get; init; } = "";
    public CurrencyID RewardCurrencyType { get; init; }
    [Within(0)] public int RewardCurrencyAmount { get; init; }

    /// <summary>Empty for those of the catalogue.</summary>
    public string TaglineId { get; init; } = "";
    public string VideoId { get; init; } = "";
}

public sealed record CrossPromoMaterials
{
    public Dictionary<string, string> VideoURLs { get; init; } = [];
    public Dictionary<string, string> Taglines { get; init; } = [];
}

/// <summary>A title with all that is shown of it.</summary>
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
