using System.Globalization;

namespace Game;

/// <summary>Shows the level of an upgrade and its effect as a percentage.</summary>
public sealed record ProfileUpgrade(Image Icon, TermParameters Level, Label Value)
{
    /// <param name="sign">The text before the percentage, such as a plus.</param>
    public void Show(AGameModeSkin skin, EconomyDefinition economy, UpgradeType type, int level, string sign)
    {
        Icon.Sprite = skin.GetUpgradeIconByType(type);
        Level.Set("PARAM1", level.ToString(CultureInfo.CurrentCulture));
        Value.Text = sign + Math.Round(100 * economy.GetShopUpgradeValue(type, level)).ToString(CultureInfo.CurrentCulture) + "%";
    }
}

/// <summary>Shows the player's profile, and the progress in the current game mode.</summary>
public sealed class PlayerProfileWindowController : WindowControllerExtended
{
    public required IReadOnlyList<Button> EditName { get; init; }
    public required WindowDefinition ChangeNameWindow { get; init; }

    public required ABaseDeltaProgressBarView LevelBar { get; init; }
    public required Label LevelProgress { get; init; }
    public required Label LevelNumber { get; init; }
    public required CurrencyDisplay EarningsPerSecondValue { get; init; }
    public required CurrencyDisplay TotalEarningsValue { get; init; }
    public required ProfileUpgrade Earnings { get; init; }
    public required ProfileUpgrade Discount { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var button in EditName) button.Clicked += OnEditNameClick;
    }

    /// <summary>
    /// Updates all values. Also called when a window above this one has closed, because the values can have changed in the meantime.
    /// </summary>
    protected override void ShowWindow()
    {
        base.ShowWindow();
        var (mode, economy) = (GameMode.Current!, GameMode.Current!.Economy);
        mode.StatisticsManager.GetPlayerName(); // moves the name of an older save to where the window's name display finds it
        int xp = economy.PlayerLevelXP, needed = economy.GetPlayerNextLevelXPRequirement();
        LevelNumber.Text = economy.GetPlayerLevel().ToString(CultureInfo.CurrentCulture);
        LevelBar.SetDeltaFill(0);
        LevelBar.SetMainFill((float)xp / needed);
        LevelProgress.Text = $"{FormatHelper.FormatLargeNumber(xp)}/{FormatHelper.FormatLargeNumber(needed)}";
        EarningsPerSecondValue.SetCurrency(new CurrencyAmount(economy.PrimaryCurrency, mode.EarningArea.GetEarningsPerSec(includeMultipliers: true)));
        TotalEarningsValue.SetCurrency(new CurrencyAmount(economy.PrimaryCurrency, mode.StatisticsManager.GetTotalEarnings()));
        Show(Earnings, UpgradeType.Track, "+");
        Show(Discount, UpgradeType.Discount, "-");

        void Show(ProfileUpgrade upgrade, UpgradeType type, string sign) =>
            upgrade.Show(mode.GameModeSkin, economy.EconomyDefinition, type, economy.GetShopUpgradeCurrentLevel(type), sign);
    }

    void OnEditNameClick() => UnitorGame.WindowMgr!.OpenWindowOnRoot(ChangeNameWindow, onClosedCallback: UpdateName);

    static void UpdateName(WindowReturnData closed)
    {
        if (closed.Result is string { Length: > 0 } name) SaveData.AppData.PlayerName = name;
    }
}
