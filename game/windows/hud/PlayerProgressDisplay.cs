/*
 * Shows the player's level and experience, and pays the rewards of reached levels into Currency.
 * Initialize subscribes to the economy's signals, makes up for levels that were reached but not
 * yet rewarded, and then draws the values; ResetState removes the listeners.
 * LastPlayerLevelRewardedFor records how far the rewards are paid.
 */
using System.Globalization;
using System.Numerics;
using Framework.Core.Formatting;
using Framework.Ui.Progress;
using Game.Model.Economics;
using Game.Model.Modes;
using Game.Model.Wallet;

namespace Game.Windows.Hud;

/// <summary>Level and experience of the player. With each level that is reached its rewards are paid.</summary>
public sealed class PlayerProgressDisplay : AGameModeBehaviour
{
    public required ABaseDeltaProgressBarView ProgressBarView { private get; init; }
    public required Label LevelText { private get; init; }
    public required Label XPText { private get; init; }

    protected override void Initialize()
    {
        var economy = GameMode.Economy;
        economy.SignalOnPlayerLevelReached.AddListener(OnPlayerLevelReached);
        economy.SignalOnPlayerXPChanged.AddListener(OnPlayerXPChanged);
        while (economy.LastPlayerLevelRewardedFor < economy.GetPlayerLevel()) OnPlayerLevelReached(economy.LastPlayerLevelRewardedFor + 1);
        Refresh();
    }

    protected override void ResetState()
    {
        GameMode.Economy.SignalOnPlayerLevelReached.RemoveListener(OnPlayerLevelReached);
        GameMode.Economy.SignalOnPlayerXPChanged.RemoveListener(OnPlayerXPChanged);
    }

    void OnPlayerXPChanged(int xp, int gain, Vector3? position) => Refresh();

    /// <summary>
    /// Runs for the signal and for the loop in Initialize. If level 3 was the last one rewarded and
    /// the player has level 5, the loop pays 4 and then 5; it ends because this method raises
    /// LastPlayerLevelRewardedFor.
    /// </summary>
    void OnPlayerLevelReached(int level)
    {
        var rewards = new Dictionary<string, double>();
        Grant("Coins", Economy.LevelUpRewardType.Coins, GameModeCurrencyID.Primary);
        Grant("Diamonds", Economy.LevelUpRewardType.Diamonds, GameModeCurrencyID.Rare);
        GameMode.Economy.LastPlayerLevelRewardedFor = level;
        // Comes after the level is recorded, so listeners already find it marked as rewarded. It
        // is sent even if rewards is empty.
        GameMode.Economy.SignalOnPlayerLevelChanged.Dispatch(level, rewards);

        void Grant(string name, Economy.LevelUpRewardType type, GameModeCurrencyID role)
        {
            double amount = GameMode.Economy.GetRewardByLevel(level, type);
            // A reward of zero or less is neither paid nor listed in rewards.
            if (amount <= 0) return;
            Currency.Instance.OrNone()?.AddCurrency(new(GameMode.Definition.GetGameModeCurrency(role), amount), save: true);
            rewards[name] = amount;
        }
    }

    void Refresh()
    {
        var (xp, needed) = (GameMode.Economy.PlayerLevelXP, GameMode.Economy.GetPlayerNextLevelXPRequirement());
        LevelText.Text = GameMode.Economy.GetPlayerLevel().ToString(CultureInfo.InvariantCulture);
        XPText.Text = $"{FormatHelper.FormatLargeNumber(xp)}/{FormatHelper.FormatLargeNumber(needed)}";
        // Both fills take a share, not a percentage: 50 of 200 XP gives 0.25.
        ProgressBarView.SetDeltaFill((float)xp / needed);
        ProgressBarView.SetMainFill((float)xp / needed);
    }
}
