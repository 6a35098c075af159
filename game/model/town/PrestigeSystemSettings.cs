using Newtonsoft.Json;

namespace Game;

/// <summary>The settings of prestige resets: the player gives up a unit, gets town tools for it, and starts anew.</summary>
public sealed class PrestigeSystemSettings : DataAsset
{
    /// <summary>The minimum time between two prestige resets, in seconds.</summary>
    [JsonProperty("CooldownBetweenPrestiges")] public double CooldownTimeBetweenPrestigeProgressResets { get; init; } = 600;

    /// <summary>The factor for the money with which the player starts after a prestige reset.</summary>
    [JsonProperty("StartingBudgetMult")] public double StartingBudgetMultiplier { get; init; } = 200;

    /// <summary>The lowest level of a unit that the player can give up for a prestige reset.</summary>
    [JsonProperty("BaseReqUnitLvl")] public int BaseRequiredPrestigeUnitLevel { get; init; } = 10;

    /// <summary>
    /// The number of town tools that the player gets for giving up a unit, depending on the unit's level. Null for the built-in formula.
    /// </summary>
    [JsonProperty("ToolRewByUnitLvl")] public ExponentialFunction? ToolRewardByUnitLevel { get; init; }

    /// <summary>Returns how many town tools the player gets for giving up a unit.</summary>
    public double GetSacrificeToolRewardByUnitLevel(int unitLevel) =>
        Math.Max(0, ToolRewardByUnitLevel?.Evaluate(unitLevel) ?? Math.Floor(Math.Pow(2.2, unitLevel - 5)));
}
