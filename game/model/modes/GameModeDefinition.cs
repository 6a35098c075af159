namespace Game;

/// <summary>The economy, the currencies and the skin of the main mode or of an event. Most events share one definition.</summary>
public sealed class GameModeDefinition : DataAsset
{
    public const string MainPrefix = "main";

    AGameModeSkin? _skin, _override;
    bool _isOverrideChosen;

    public CurrencyID PrimaryCurrency { get; init; } = CurrencyID.Coins;
    public CurrencyID RareCurrency { get; init; } = CurrencyID.Diamonds;
    public CurrencyID UpgradeCurrency { get; init; } = CurrencyID.UpgCoins;
    public required EconomyDefinition EconomyDefinition { get; init; }

    /// <summary>The templates of the items on the board. While the mode is played, these include the templates of its skin.</summary>
    public SlotItemTemplates SlotItemTemplates { get; init; } = new();

    /// <summary>The mode's current skin. Null in a definition for events until an event has set its own skin.</summary>
    public AGameModeSkin GameModeSkin
    {
        get
        {
            if (!_isOverrideChosen && _skin != null)
            {
                _isOverrideChosen = true;
                _override = GameModeSkinOverrides.FirstOrDefault(static other => other.OverrideCondition.Evaluate())?.Skin.Data as AGameModeSkin;
            }
            return _override ?? _skin!;
        }
        set => _skin = value;
    }

    /// <summary>Skins that can replace the usual one. The first whose condition is met is used until the game is closed.</summary>
    public IReadOnlyList<GameModeSkinOverride> GameModeSkinOverrides { get; init; } = [];

    public Template? BackgroundTemplate => GameModeSkin.BackgroundTemplate;

    /// <summary>The picture that covers the screen during a change to this mode.</summary>
    public Sprite? SplashScreen => GameModeSkin.SplashScreen;

    /// <summary>The prefix of the names of the mode's save files. In the main mode it does not depend on the skin.</summary>
    public string GameModePrefix =>
        EventManager.Instance?.MainGameMode == this ? MainPrefix : GameModeSkin.EventGameModePrefix;

    public int GetMaxUnitLevel() => Math.Min(EconomyDefinition.GetMaxUnitLevel(), GameModeSkin.GetUnitSkinCount());

    public CurrencyID GetGameModeCurrency(GameModeCurrencyID role) => role switch
    {
        GameModeCurrencyID.Primary => PrimaryCurrency,
        GameModeCurrencyID.Rare => RareCurrency,
        GameModeCurrencyID.Special => UpgradeCurrency,
        GameModeCurrencyID.Prestige => CurrencyID.TownTools,
        GameModeCurrencyID.PrestigeKeys => CurrencyID.TownKeys,
        GameModeCurrencyID.Undefined => CurrencyID.Undefined,
    };
}
