namespace Game;

/// <summary>The picture of a kind of reward.</summary>
public abstract class ARewardSkin
{
    /// <summary>Takes the place of the usual image, and gets its picture; none for most.</summary>
    public Template<RewardIconTemplate>? GetRewardIconDisplay { get; init; }

    /// <param name="forceMainGameMode">As in the main game, whatever is played.</param>
    public abstract Sprite? GetSprite(RewardVisualSize size, bool forceMainGameMode);
}

/// <summary>A size without a picture of its own has the usual one.</summary>
public sealed record RewardSprites<T>(T Default) where T : class
{
    public T? Minor { get; init; }
    public T? Major { get; init; }
    public T? Icon { get; init; }

    public T Get(RewardVisualSize size) => size switch
    {
        RewardVisualSize.Default => null,
        RewardVisualSize.Minor => Minor,
        RewardVisualSize.Major => Major,
        RewardVisualSize.Icon => Icon,
    } ?? Default;
}

/// <summary>Pictures that are the same in all modes.</summary>
public sealed class RewardSkinBasic(RewardSprites<Sprite> sprites) : ARewardSkin
{
    public override Sprite GetSprite(RewardVisualSize size, bool forceMainGameMode) => sprites.Get(size);
}

/// <summary>Each mode has its own.</summary>
public sealed class RewardSkinGameModeSprites(RewardSprites<GameModeSpriteID> sprites) : ARewardSkin
{
    public override Sprite? GetSprite(RewardVisualSize size, bool forceMainGameMode)
    {
        Sprite? sprite = null;
        UnitorSimpleRewardsUtils.GetGameModeDefinition(forceMainGameMode)?.GameModeSkin.Elements.TryGet(sprites.Get(size), out sprite);
        return sprite;
    }
}

public sealed class RewardSkinCurrency(CurrencyID currency) : ARewardSkin
{
    public override Sprite? GetSprite(RewardVisualSize size, bool forceMainGameMode) =>
        Currency.Instance!.GetCurrencyDefinition(currency)?.CurrencySkin?.GetSprite(size.ToSpriteSize());
}

public sealed class RewardSkinGameModeCurrency(GameModeCurrencyID currency) : ARewardSkin
{
    public override Sprite? GetSprite(RewardVisualSize size, bool forceMainGameMode) =>
        new RewardSkinCurrency(GameMode.GetGameModeCurrency(currency)).GetSprite(size, forceMainGameMode);
}
