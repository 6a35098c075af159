namespace Content;

public static class GameModes
{
    public static readonly Asset<GameModeDefinition> Main = new(() => new() { GameModeSkin = Skins.Cars, EconomyDefinition = Economies.Main });

    /// <summary>One for most events: each brings its own look, and with it its own saves.</summary>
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
