namespace Game;

/// <summary>The picture and the colours of a kind of reward.</summary>
public abstract class ARewardSkin
{
    /// <summary>Takes the place of the usual image, and gets its picture; none for most.</summary>
    public Template<RewardIconTemplate>? GetRewardIconDisplay { get; init; }

    /// <summary>Of the light behind a prize, of the rays in it, and of the sparks round it.</summary>
    public Color GlowColor { get; set; } = Color.White;
    public Color GlowShinesColor { get; set; } = Color.White;
    public Color ParticlesColor { get; set; } = Color.White;

    /// <param name="forceMainGameMode">As in the main game, whatever is played.</param>
    public abstract Sprite? GetSprite(RewardVisualSize size, bool forceMainGameMode);

    public abstract Color GetTextColor();
    public abstract Color GetBackgroundColor();
    public virtual Color GetGlowColor() => GlowColor;
    public virtual Color GetGlowShinesColor() => GlowShinesColor;
    public virtual Color GetParticlesColor() => ParticlesColor;
}

/// <summary>What is no currency has colours of its own.</summary>
public abstract class ARewardSkinBasic : ARewardSkin
{
    public Color TextColor { get; set; } = Color.White;
    public Color BackgroundColor { get; set; } = Color.White;

    public override Color GetTextColor() => TextColor;
    public override Color GetBackgroundColor() => BackgroundColor;
}

/// <summary>Money looks as in the wallet.</summary>
public abstract class ARewardSkinCurrency : ARewardSkin
{
    /// <summary>Text and background exchange their colours.</summary>
    public bool SwapColors { get; init; } = true;

    CurrencySkin? Look => Currency.Instance!.GetCurrencyDefinition(GetCurrencyID())?.CurrencySkin;

    protected abstract CurrencyID GetCurrencyID();

    public override Sprite? GetSprite(RewardVisualSize size, bool forceMainGameMode) => Look?.GetSprite(size.ToSpriteSize());
    public override Color GetTextColor() => (SwapColors ? Look?.BackgroundColor : Look?.TextColor) ?? Color.White;
    public override Color GetBackgroundColor() => (SwapColors ? Look?.TextColor : Look?.BackgroundColor) ?? Color.White;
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
public sealed class RewardSkinBasic(RewardSprites<Sprite> sprites) : ARewardSkinBasic
{
    public override Sprite GetSprite(RewardVisualSize size, bool forceMainGameMode) => sprites.Get(size);
}

/// <summary>Each mode has its own.</summary>
public sealed class RewardSkinGameModeSprites(RewardSprites<GameModeSpriteID> sprites) : ARewardSkinBasic
{
    public override Sprite? GetSprite(RewardVisualSize size, bool forceMainGameMode)
    {
        Sprite? sprite = null;
        UnitorSimpleRewardsUtils.GetGameModeDefinition(forceMainGameMode)?.GameModeSkin.Elements.TryGet(sprites.Get(size), out sprite);
        return sprite;
    }
}

public sealed class RewardSkinCurrency(CurrencyID currency) : ARewardSkinCurrency
{
    protected override CurrencyID GetCurrencyID() => currency;
}

public sealed class RewardSkinGameModeCurrency(GameModeCurrencyID currency) : ARewardSkinCurrency
{
    protected override CurrencyID GetCurrencyID() => GameMode.GetGameModeCurrency(currency);
}
