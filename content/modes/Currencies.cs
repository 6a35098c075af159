namespace Content;

public static class Currencies
{
    public static readonly Asset<CurrencySkin>
        Coins = new(() => Skin(0xFFF0B8, 0xFFE36B, Colors.CoinsOnCream,
            Sprites.Coin, Sprites.CoinRimmed, Sprites.CoinsFew, Sprites.CoinBag, Sprites.CoinChest, Sprites.CoinParticle)),
        Diamonds = new(() => Skin(0xC9FBFF, 0x22C1F2, Colors.DiamondsOnCream,
            Sprites.Diamond, Sprites.DiamondRimmed, Sprites.DiamondsFew, Sprites.DiamondBag, Sprites.DiamondChest, Sprites.DiamondParticle)),
        Experience = new(() => Skin(0xF3B8FF, 0xC86BFF, Colors.TextOnCream,
            Sprites.XpStar, Sprites.XpStarRimmed, Sprites.StarsFew, Sprites.StarsFew, Sprites.StarsFew, Sprites.XpParticle));

    /// <summary>
    /// The definitions of all currencies. Each currency id except <see cref="CurrencyID.Undefined"/> must be in the list, because the
    /// wallet throws an exception for an unknown one.
    /// </summary>
    public static readonly Asset<CurrencyDefinitions> All = new(() => new()
    {
        List =
        [
            new()
            {
                ID = CurrencyID.Coins,
                DefaultValue = 1000,
                RemoteConfigID = "start_coins",
                ConvertCurrency = true,
                FlyInType = CurrencyFlyInType.Particles,
                DisplayInBar = true,
                CurrencySkin = Coins,
            },
            new()
            {
                ID = CurrencyID.Diamonds,
                DefaultValue = 20,
                RemoteConfigID = "start_diamonds",
                FlyInType = CurrencyFlyInType.Particles,
                DisplayInBar = true,
                CurrencySkin = Diamonds,
            },
            new()
            {
                ID = CurrencyID.EventCoins,
                DefaultValue = 1000,
                ConvertCurrency = true,
                FlyInType = CurrencyFlyInType.Particles,
                DisplayInBar = true,
                CurrencySkin = Coins, // the default, which the skin of each event replaces
            },
            new() { ID = CurrencyID.XP, CurrencySkin = Experience },
            new() { ID = CurrencyID.UpgCoins },
            new() { ID = CurrencyID.EventUpgCoins },
            new() { ID = CurrencyID.PrestigeGoldBars },
            new() { ID = CurrencyID.TownTools },
            new() { ID = CurrencyID.TownKeys },
            new() { ID = CurrencyID.Coins02 },
            new() { ID = CurrencyID.Coins03 },
            new() { ID = CurrencyID.Coins04 },
            new() { ID = CurrencyID.PerkTokens },
        ],
    });

    /// <summary>Returns the skin of an event's money, with pictures from the folder of its world.</summary>
    /// <param name="onCream">The colour of amounts on a cream background, as 0xRRGGBB.</param>
    /// <param name="huge">The name of the picture for multiplied rewards. Must be set for a world that has no picture of a coin
    /// bag.</param>
    public static Asset<CurrencySkin> Money(WorldArt art, uint text, uint onCream, string huge = "coin-bag") => new(() => Skin(
        text, text, Color.FromRgb(onCream), art["money/coin"], art["money/coin-rimmed"], art["money/coins-few"], art["money/" + huge],
        art["money/coin-chest"], art["money/particle-coin"]));

    public static CurrencySkin Skin(
        uint text, uint background, Color onCream, Sprite usual, Sprite outlined, Sprite few, Sprite more, Sprite many, Sprite particle) => new()
        {
            SmallSprite = usual,
            NormalSprite = usual,
            LargeSprite = usual,
            HugeSprite = more,
            OutlineSprite = outlined,
            RewardSpriteMinor = few,
            RewardSpriteMajor = many,
            ParticleSprite = particle,
            TextColor = Color.FromRgb(text),
            BackgroundColor = Color.FromRgb(background),
            ColorOnCream = onCream,
        };
}
