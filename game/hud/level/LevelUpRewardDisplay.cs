using System.Globalization;

namespace Game;

/// <summary>
/// Shows one kind of reward for a player level, such as diamonds. Hidden if the level does not bring this reward. A reward of new slots on
/// the road is also hidden if the player cannot send units there.
/// </summary>
public sealed class LevelUpRewardDisplay : Component
{
    public required Economy.LevelUpRewardType Type { get; init; }

    /// <summary>Shows the amount if the reward is a currency.</summary>
    public CurrencyDisplay? Display { get; init; }

    /// <summary>Shows the amount if the reward is not a currency, for example the number of new slots.</summary>
    public Label? Amount { get; init; }

    public void Initialize(int level, GameMode mode)
    {
        double amount = mode.Economy.GetRewardByLevel(level, Type);
        bool isPromised = Type switch
        {
            Economy.LevelUpRewardType.TrackSlot => Display != null || !mode.EarningArea.DisableTrackInteraction,
            Economy.LevelUpRewardType.TownTools => Display == null,
            _ => true,
        };
        Object.Active = amount != 0 && isPromised;
        if (Display != null && Role is { } role) Display.SetCurrency(new CurrencyAmount(mode.Definition.GetGameModeCurrency(role), amount));
        if (Amount != null) Amount.Text = string.Create(CultureInfo.InvariantCulture, $"+{(int)amount}");
    }

    GameModeCurrencyID? Role => Type switch
    {
        Economy.LevelUpRewardType.Coins => GameModeCurrencyID.Primary,
        Economy.LevelUpRewardType.Diamonds => GameModeCurrencyID.Rare,
        _ => null,
    };
}
