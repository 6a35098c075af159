using Newtonsoft.Json;

namespace Game;

/// <summary>What the player gets for giving a unit up, to begin anew.</summary>
public sealed class PrestigeSystemSettings : DataAsset
{
    /// <summary>In seconds, before one can begin anew again.</summary>
    [JsonProperty("CooldownBetweenPrestiges")] public double CooldownTimeBetweenPrestigeProgressResets { get; init; } = 600;

    /// <summary>Raises what the player begins anew with.</summary>
    [JsonProperty("StartingBudgetMult")] public double StartingBudgetMultiplier { get; init; } = 200;

    /// <summary>Units below it cannot be given up.</summary>
    [JsonProperty("BaseReqUnitLvl")] public int BaseRequiredPrestigeUnitLevel { get; init; } = 10;

    /// <summary>None for the usual growth.</summary>
    [JsonProperty("ToolRewByUnitLvl")] public ExponentialFunction? ToolRewardByUnitLevel { get; init; }

    /// <summary>How many town tools a unit brings that is given away.</summary>
    public double GetSacrificeToolRewardByUnitLevel(int unitLevel) =>
        Math.Max(0, ToolRewardByUnitLevel?.Evaluate(unitLevel) ?? Math.Floor(Math.Pow(2.2, unitLevel - 5)));
}
