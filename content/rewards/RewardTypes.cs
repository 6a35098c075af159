namespace Content;

/// <summary>What can be won. What is won in an event belongs to it.</summary>
public static class RewardTypes
{
    [InGlobalData]
    public static readonly Asset<RewardTypeDefinitionsTranslator> All = new(() => new() { Definitions = [.. Assets.All<ABaseRewardTypeDefinition>()] });

    public static readonly Asset<RewardTypeCurrency> Diamonds = Saved(() => new RewardTypeCurrency
    {
        Skin = new RewardSkinCurrency(CurrencyID.Diamonds),
        CurrencyID = CurrencyID.Diamonds,
    });

    /// <summary>Diamonds too, written as a plain number.</summary>
    public static readonly Asset<RewardTypeGameModeCurrency> RareCurrency = Saved(() => new RewardTypeGameModeCurrency
    {
        Skin = new RewardSkinGameModeCurrency(GameModeCurrencyID.Rare),
        GameModeCurrencyID = GameModeCurrencyID.Rare,
        ForceMainGameModeOnly = false,
    });

    /// <summary>Its amount is in minutes.</summary>
    public static readonly Asset<RewardTypeTimeSkip> TimeSkip = Saved(() => new RewardTypeTimeSkip
    {
        Skin = new RewardSkinBasic(new(Sprites.MiddleTimePotion) { Minor = Sprites.SmallTimePotion, Major = Sprites.LargeTimePotion }),
    });

    /// <summary>Its amount is in seconds.</summary>
    public static readonly Asset<RewardTypeEarningsMultiplier> EarningsMultiplier = Saved(() => new RewardTypeEarningsMultiplier
    {
        Skin = new RewardSkinBasic(new(Sprites.CoinBoost)),
    });

    /// <summary>Its amount is in seconds.</summary>
    public static readonly Asset<RewardTypeSpeedUp> SpeedUp = Saved(() => new RewardTypeSpeedUp
    {
        Skin = new RewardSkinGameModeSprites(new(ElementIds.ForCode.Value.SpeedUpIcon)),
        ForceMainGameModeOnly = false,
    });

    public static readonly Asset<RewardTypeGoldenBoxes> GoldenBoxes = Saved(() => new RewardTypeGoldenBoxes
    {
        Skin = Box(quality: 2),
        ForceMainGameModeOnly = false,
    });

    public static readonly Asset<RewardTypeLegendaryBoxes> LegendaryBoxes = Saved(() => new RewardTypeLegendaryBoxes
    {
        Skin = Box(quality: 6),
        ForceMainGameModeOnly = false,
    });

    /// <summary>Under the name of its type.</summary>
    static Asset<T> Saved<T>(Func<T> build) where T : ABaseRewardTypeDefinition => new(build, typeof(T).Name);

    static RewardSkinGameModeSprites Box(int quality) => new(new(ElementIds.ForCode.Value.BoxSkins[quality].ClosedSpriteID!));
}
