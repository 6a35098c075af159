namespace Game;

/// <summary>Gives the player some money, or experience where no currency is named.</summary>
public sealed class AddCurrencyTest : DebugButton
{
    const double Diamonds = 123, TownTools = 6, TownKeys = 1;

    public GameModeCurrencyID ID { get; init; }

    /// <summary>What a second button adds.</summary>
    public double FixedValueToAdd { get; init; } = double.MaxValue / 5;

    static GameMode Mode => GameMode.Current!;

    protected override void OnClicked()
    {
        switch (ID)
        {
            case GameModeCurrencyID.Undefined:
                AddExperience(Chance.Range(0.1f, 0.25f) * GetCurrentCurrency(ID));
                break;
            case GameModeCurrencyID.Primary:
                Fly(Chance.Range(0.6f, 1.5f) * GetCurrentCurrency(ID));
                break;
            case GameModeCurrencyID.Rare:
                Fly(Diamonds);
                break;
            case GameModeCurrencyID.Prestige:
                Fly(TownTools, save: true);
                break;
            case GameModeCurrencyID.PrestigeKeys:
                Fly(TownKeys, save: true);
                break;
            case GameModeCurrencyID.Special:
                break;
        }
    }

    public void AddFixedValue() => AddCurrency(ID, FixedValueToAdd);

    public void AddMaxDouble() => AddCurrency(ID, double.MaxValue);

    public static void AddCurrency(GameModeCurrencyID id, double amount)
    {
        if (id == GameModeCurrencyID.Undefined) AddExperience(amount);
        else Currency.Instance!.AddCurrency(new(GameMode.GetGameModeCurrency(id), amount), save: true);
    }

    /// <summary>Of experience, what the level takes.</summary>
    public static double GetCurrentCurrency(GameModeCurrencyID id) => id == GameModeCurrencyID.Undefined
        ? Mode.Economy.GetPlayerNextLevelXPRequirement()
        : Currency.Instance!.GetCurrency(GameMode.GetGameModeCurrency(id));

    /// <summary>More than can be counted is what the next level still needs.</summary>
    static void AddExperience(double amount)
    {
        var economy = Mode.Economy;
        bool canBeCounted = amount < int.MaxValue - economy.PlayerLevelXP;
        economy.AddPlayerXP(canBeCounted ? (int)Math.Ceiling(amount) : economy.GetPlayerNextLevelXPRequirement() - economy.PlayerLevelXP);
    }

    void Fly(double amount, bool save = false) =>
        Currency.Instance!.AddCurrency(new(GameMode.GetGameModeCurrency(ID), amount), Object.Position, save);
}
