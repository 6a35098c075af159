namespace Content;

/// <summary>
/// The kinds of rewards that the lucky wheel can give. Diamonds can be used in the whole game. All other rewards only help in the game mode
/// in which the player wins them: the main game or an event.
/// </summary>
public static class RewardTypes
{
    [InGlobalData]
    public static readonly Asset<RewardTypeDefinitionsTranslator> All = new(() => new() { Definitions = [.. Assets.All<ABaseRewardTypeDefinition>()] });

    public static readonly Asset<RewardTypeCurrency> Diamonds = Saved(() => new RewardTypeCurrency
    {
        Skin = Shining(new RewardSkinCurrency(CurrencyID.Diamonds), Colors.Diamonds),
        CurrencyID = CurrencyID.Diamonds,
    });

    /// <summary>Diamonds with a plain number as their amount, such as "5" instead of "x5".</summary>
    public static readonly Asset<RewardTypeGameModeCurrency> RareCurrency = Saved(() => new RewardTypeGameModeCurrency
    {
        Skin = Shining(new RewardSkinGameModeCurrency(GameModeCurrencyID.Rare) { SwapColors = false }, Colors.Diamonds),
        GameModeCurrencyID = GameModeCurrencyID.Rare,
        ForceMainGameModeOnly = false,
    });

    /// <summary>
    /// The coins that the player's units earn in some time, paid at once. The amount of the reward is that time in minutes.
    /// </summary>
    public static readonly Asset<RewardTypeTimeSkip> TimeSkip = Saved(() => new RewardTypeTimeSkip
    {
        Skin = Coloured(
            new RewardSkinBasic(new(Sprites.MiddleTimePotion) { Minor = Sprites.SmallTimePotion, Major = Sprites.LargeTimePotion }), 0x3FB45C),
    });

    /// <summary>Higher earnings for some time. The amount of the reward is that time in seconds.</summary>
    public static readonly Asset<RewardTypeEarningsMultiplier> EarningsMultiplier = Saved(() => new RewardTypeEarningsMultiplier
    {
        Skin = Coloured(new RewardSkinBasic(new(Sprites.CoinBoost)), 0x8E5CF0),
    });

    /// <summary>Turbo for some time. The amount of the reward is that time in seconds.</summary>
    public static readonly Asset<RewardTypeSpeedUp> SpeedUp = Saved(() => new RewardTypeSpeedUp
    {
        Skin = Coloured(new RewardSkinGameModeSprites(new(ElementIds.ForCode.Value.SpeedUpIcon)), 0xFF6A1F),
        ForceMainGameModeOnly = false,
    });

    public static readonly Asset<RewardTypeGoldenBoxes> GoldenBoxes = Saved(() => new RewardTypeGoldenBoxes
    {
        Skin = Box(BoxQuality.Golden, 0xFFB21A),
        ForceMainGameModeOnly = false,
    });

    public static readonly Asset<RewardTypeLegendaryBoxes> LegendaryBoxes = Saved(() => new RewardTypeLegendaryBoxes
    {
        Skin = Box(BoxQuality.Legendary, 0xE0449A),
        ForceMainGameModeOnly = false,
    });

    /// <summary>Creates a reward type. Remote values refer to the reward type by the name of its class.</summary>
    static Asset<T> Saved<T>(Func<T> build) where T : ABaseRewardTypeDefinition => new(build, typeof(T).Name);

    static ARewardSkin Box(BoxQuality quality, uint color) =>
        Coloured(new RewardSkinGameModeSprites(new(ElementIds.ForCode.Value.BoxSkins[(int)quality].ClosedSpriteID!)), color);

    /// <param name="color">The colour of the background, the light and the particles behind the reward's picture, as 0xRRGGBB.</param>
    static ARewardSkin Coloured(ARewardSkinBasic skin, uint color)
    {
        skin.BackgroundColor = Color.FromRgb(color);
        return Shining(skin, skin.BackgroundColor);
    }

    static ARewardSkin Shining(ARewardSkin skin, Color light)
    {
        skin.GlowColor = skin.GlowShinesColor = skin.ParticlesColor = light;
        return skin;
    }
}
