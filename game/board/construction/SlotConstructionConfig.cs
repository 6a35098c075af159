using Newtonsoft.Json;

namespace Game;

/// <summary>The prices and construction times of the slots that the player can build.</summary>
public sealed record SlotConstructionConfig
{
    [JsonProperty("enabled")] public bool IsSwitchedOn { get; init; }

    /// <summary>The seconds by which a video shortens the construction of a slot.</summary>
    [JsonProperty("skip_sec_per_ad"), Within(0)] public float SkipSecPerAd { get; init; }

    /// <summary>The price and construction time of each slot. The first entry is for the first slot that the player builds.</summary>
    [JsonProperty("defs")] public SlotConstructionLevel[] Definitions { get; init; } = [];

    /// <summary>Whether the player has to build new slots. Otherwise they appear by themselves at certain player levels.</summary>
    [JsonIgnore] public bool Enabled => IsSwitchedOn && Definitions.Length > 0;

    /// <param name="order">0 for the first slot that the player builds. Slots without an entry of their own use the last one in
    /// <see cref="Definitions"/>.</param>
    public SlotConstructionLevel GetSlotConstructionLevel(int order) => Definitions[Math.Clamp(order, 0, Definitions.Length - 1)];
}

/// <summary>The price and construction time of a slot that the player can build.</summary>
public sealed record SlotConstructionLevel
{
    [JsonProperty("sec"), Within(0)] public float ConstructionDurationSeconds { get; init; }
    [JsonProperty("cost"), Within(0)] public double CostBase { get; init; }

    /// <summary>The base price is multiplied by 1000 to the power of this number.</summary>
    [JsonProperty("cost_offset"), Within(0, 100)] public int CostOffset { get; init; }

    /// <summary>The price in the main currency of the game mode.</summary>
    [JsonIgnore] public double Cost => CostBase * Math.Pow(1000, CostOffset);
    [JsonIgnore] public bool IsFree => Cost <= 0 && ConstructionDurationSeconds <= 0;
}
