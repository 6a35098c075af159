using System.Globalization;

namespace Game;

/// <summary>One kind of reward of a player level. What the level does not bring is not shown, nor places on a road that is closed.</summary>
public sealed class LevelUpRewardDisplay : Component
{
    public required Economy.LevelUpRewardType Type { get; init; }

    /// <summary>Shows the amount of a reward in money.</summary>
    public CurrencyDisplay? Display { get; init; }

    /// <summary>Shows how many places the level brings.</summary>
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
