namespace Game;

/// <summary>Gives the player some money when the button is clicked, or experience if <see cref="ID"/> is undefined.</summary>
public sealed class AddCurrencyTest : DebugButton
{
    const double Diamonds = 123, TownTools = 6, TownKeys = 1;

    public GameModeCurrencyID ID { get; init; }

    /// <summary>The amount that <see cref="AddFixedValue"/> adds.</summary>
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
                AddWithFlyIn(Chance.Range(0.6f, 1.5f) * GetCurrentCurrency(ID));
                break;
            case GameModeCurrencyID.Rare:
                AddWithFlyIn(Diamonds);
                break;
            case GameModeCurrencyID.Prestige:
                AddWithFlyIn(TownTools, save: true);
                break;
            case GameModeCurrencyID.PrestigeKeys:
                AddWithFlyIn(TownKeys, save: true);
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

    /// <summary>
    /// Returns the player's amount of a currency or, if <paramref name="id"/> is undefined, the experience that the next level requires.
    /// </summary>
    public static double GetCurrentCurrency(GameModeCurrencyID id) => id == GameModeCurrencyID.Undefined
        ? Mode.Economy.GetPlayerNextLevelXPRequirement()
        : Currency.Instance!.GetCurrency(GameMode.GetGameModeCurrency(id));

    /// <summary>Adds experience. An amount that is too large for an int is replaced with what the next level still requires.</summary>
    static void AddExperience(double amount)
    {
        var economy = Mode.Economy;
        bool canBeCounted = amount < int.MaxValue - economy.PlayerLevelXP;
        economy.AddPlayerXP(canBeCounted ? (int)Math.Ceiling(amount) : economy.GetPlayerNextLevelXPRequirement() - economy.PlayerLevelXP);
    }

    void AddWithFlyIn(double amount, bool save = false) =>
        Currency.Instance!.AddCurrency(new(GameMode.GetGameModeCurrency(ID), amount), Object.Position, save);
}
