namespace Content;

public static class GameModes
{
    public static readonly Asset<GameModeDefinition> Main = new(() => new() { GameModeSkin = Skins.Cars, EconomyDefinition = Economies.Main });

    /// <summary>
    /// The game mode that most events share. Each event adds a skin of its own, which also determines the names of its save files.
    /// </summary>
    public static readonly Asset<GameModeDefinition> Event = new(() => EventWith(Economies.Event));

    public static GameModeDefinition EventWith(EconomyDefinition economy, params GameModeSkinOverride[] overrides) => new()
    {
        EconomyDefinition = economy,
        PrimaryCurrency = CurrencyID.EventCoins,
        UpgradeCurrency = CurrencyID.EventUpgCoins,
        GameModeSkinOverrides = overrides,
    };

    [InGlobalData]
    public static readonly Asset<EventDefinitions> Events = new(() => new() { MainGameMode = Main, Definitions = [.. Assets.All<EventDefinition>()] });
}
