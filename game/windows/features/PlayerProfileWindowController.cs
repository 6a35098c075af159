using System.Globalization;
using Framework.Core.Formatting;
using Framework.Ui.Progress;
using Framework.View.Windows;
using Game.Model.Economics;
using Game.Model.Hud;
using Game.Model.Modes;
using Game.Model.Root;
using Game.Model.Saves;
using Game.Model.Wallet;

namespace Game.Windows.Features;

/// <summary>An upgrade in the profile: at which level it stands, and what that brings.</summary>
public sealed record ProfileUpgrade(Image Icon, TermParameters Level, Label Value);

/// <summary>Who the player is and what he has reached in the mode that is played.</summary>
public sealed class PlayerProfileWindowController : WindowControllerExtended
{
    public required IReadOnlyList<Button> EditName { private get; init; }
    public required WindowDefinition ChangeNameWindow { private get; init; }

    public required ABaseDeltaProgressBarView LevelBar { private get; init; }
    public required Label LevelProgress { private get; init; }
    public required Label LevelNumber { private get; init; }
    public required CurrencyDisplay EarningsPerSecondValue { private get; init; }
    public required CurrencyDisplay TotalEarningsValue { private get; init; }
    public required ProfileUpgrade Earnings { private get; init; }
    public required ProfileUpgrade Discount { private get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var button in EditName) button.Clicked += OnEditNameClick;
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        var (mode, economy) = (GameMode.Current!, GameMode.Current!.Economy);
        int xp = economy.PlayerLevelXP, needed = economy.GetPlayerNextLevelXPRequirement();
        LevelNumber.Text = economy.GetPlayerLevel().ToString(CultureInfo.CurrentCulture);
        LevelBar.SetDeltaFill(0);
        LevelBar.SetMainFill((float)xp / needed);
        LevelProgress.Text = $"{FormatHelper.FormatLargeNumber(xp)}/{FormatHelper.FormatLargeNumber(needed)}";
        EarningsPerSecondValue.SetCurrency(new CurrencyAmount(economy.PrimaryCurrency, mode.EarningArea.GetEarningsPerSec(includeMultipliers: true)));
        TotalEarningsValue.SetCurrency(new CurrencyAmount(economy.PrimaryCurrency, mode.StatisticsManager.GetTotalEarnings()));
        Show(Earnings, UpgradeType.Track, "+");
        Show(Discount, UpgradeType.Discount, "-");
    }

    static void Show(ProfileUpgrade upgrade, UpgradeType type, string sign)
    {
        var mode = GameMode.Current!;
        double percent = Math.Round(100 * mode.Economy.GetShopUpgradeValueAtCurrentLevel(type));
        upgrade.Icon.Sprite = mode.GameModeSkin.GetUpgradeIconByType(type);
        upgrade.Level.Set("PARAM1", mode.Economy.GetShopUpgradeCurrentLevel(type).ToString(CultureInfo.CurrentCulture));
        upgrade.Value.Text = sign + percent.ToString(CultureInfo.CurrentCulture) + "%";
    }

    void OnEditNameClick() => UnitorGame.WindowMgr!.OpenWindowOnRoot(ChangeNameWindow, onClosedCallback: UpdateName);

    static void UpdateName(WindowReturnData closed)
    {
        if (closed.Result is string { Length: > 0 } name) SaveData.AppData.PlayerName = name;
    }
}
