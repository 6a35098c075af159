namespace Game;

/// <summary>One way to play: the main game, or a themed event with a board, an economy and money of its own.</summary>
public sealed class GameModeDefinition : DataAsset
{
    public const string MainPrefix = "main";

    AGameModeSkin? _skin, _override;
    bool _isDecided;

    public CurrencyID PrimaryCurrency { get; init; } = CurrencyID.Coins;
    public CurrencyID RareCurrency { get; init; } = CurrencyID.Diamonds;
    public CurrencyID UpgradeCurrency { get; init; } = CurrencyID.UpgCoins;
    public required EconomyDefinition EconomyDefinition { get; init; }

    /// <summary>While it is played those of its look are among them.</summary>
    public SlotItemTemplates SlotItemTemplates { get; init; } = new();

    /// <summary>None in the mode of the events, until one of them has put its own here.</summary>
    public AGameModeSkin GameModeSkin
    {
        get
        {
            if (!_isDecided && _skin != null)
            {
                _isDecided = true;
                _override = GameModeSkinOverrides.FirstOrDefault(static other => other.OverrideCondition.Evaluate())?.Skin.Data as AGameModeSkin;
            }
            return _override ?? _skin!;
        }
        set => _skin = value;
    }

    /// <summary>The first whose condition holds takes the place of the usual look, for the whole run.</summary>
    public IReadOnlyList<GameModeSkinOverride> GameModeSkinOverrides { get; init; } = [];

    /// <summary>The beginning of the names of all files that the mode saves: those of the main mode stay, whatever it looks like.</summary>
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
