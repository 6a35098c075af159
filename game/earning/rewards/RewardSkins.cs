namespace Game;

/// <summary>The sprites and the colours of a type of reward.</summary>
public abstract class ARewardSkin
{
    /// <summary>The template of a special icon around the reward's sprite; null if the sprite is shown alone.</summary>
    public Template<RewardIconTemplate>? GetRewardIconDisplay { get; init; }

    /// <summary>The colour of the light behind the reward.</summary>
    public Color GlowColor { get; set; } = Color.White;

    /// <summary>The colour of the rays in the light behind the reward.</summary>
    public Color GlowShinesColor { get; set; } = Color.White;
    public Color ParticlesColor { get; set; } = Color.White;

    /// <param name="forceMainGameMode">Whether to use the skin of the main game mode, even while an event is played.</param>
    public abstract Sprite? GetSprite(RewardVisualSize size, bool forceMainGameMode);

    public abstract Color GetTextColor();
    public abstract Color GetBackgroundColor();
    public virtual Color GetGlowColor() => GlowColor;
    public virtual Color GetGlowShinesColor() => GlowShinesColor;
    public virtual Color GetParticlesColor() => ParticlesColor;
}

/// <summary>
/// The skin of a reward that is not a currency. The text colour and the background colour are set directly, not taken from the skin of a
/// currency.
/// </summary>
public abstract class ARewardSkinBasic : ARewardSkin
{
    public Color TextColor { get; set; } = Color.White;
    public Color BackgroundColor { get; set; } = Color.White;

    public override Color GetTextColor() => TextColor;
    public override Color GetBackgroundColor() => BackgroundColor;
}

/// <summary>
/// The skin of a reward that is a currency. The sprite, the text colour and the background colour come from the skin of the currency.
/// </summary>
public abstract class ARewardSkinCurrency : ARewardSkin
{
    /// <summary>Whether the text has the currency's background colour, and the background has the currency's text colour.</summary>
    public bool SwapColors { get; init; } = true;

    CurrencySkin? CurrencySkin => Currency.Instance!.GetCurrencyDefinition(GetCurrencyID())?.CurrencySkin;

    protected abstract CurrencyID GetCurrencyID();

    public override Sprite? GetSprite(RewardVisualSize size, bool forceMainGameMode) => CurrencySkin?.GetSprite(size.ToSpriteSize());
    public override Color GetTextColor() => (SwapColors ? CurrencySkin?.BackgroundColor : CurrencySkin?.TextColor) ?? Color.White;
    public override Color GetBackgroundColor() => (SwapColors ? CurrencySkin?.TextColor : CurrencySkin?.BackgroundColor) ?? Color.White;
}

/// <summary>The sprites of a reward in different sizes. A size without a sprite of its own uses the default one.</summary>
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

/// <summary>A reward skin with the same sprites in all game modes.</summary>
public sealed class RewardSkinBasic(RewardSprites<Sprite> sprites) : ARewardSkinBasic
{
    public override Sprite GetSprite(RewardVisualSize size, bool forceMainGameMode) => sprites.Get(size);
}

/// <summary>A reward skin whose sprites come from the skin of the game mode.</summary>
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
