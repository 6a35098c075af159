using Newtonsoft.Json;

namespace Game;

/// <summary>What the places beyond the first ones cost the player who builds them.</summary>
public sealed record SlotConstructionConfig
{
    [JsonProperty("enabled")] public bool IsSwitchedOn { get; init; }

    /// <summary>What a video takes off.</summary>
    [JsonProperty("skip_sec_per_ad"), Within(0)] public float SkipSecPerAd { get; init; }

    /// <summary>From the first place on that is built.</summary>
    [JsonProperty("defs")] public SlotConstructionLevel[] Definitions { get; init; } = [];

    /// <summary>Else places come by themselves with the player's level.</summary>
    [JsonIgnore] public bool Enabled => IsSwitchedOn && Definitions.Length > 0;

    /// <param name="order">From 0 on. All places beyond the list are like its last one.</param>
    public SlotConstructionLevel GetSlotConstructionLevel(int order) => Definitions[Math.Clamp(order, 0, Definitions.Length - 1)];
}

/// <summary>One place that can be built.</summary>
public sealed record SlotConstructionLevel
{
    [JsonProperty("sec"), Within(0)] public float ConstructionDurationSeconds { get; init; }
    [JsonProperty("cost"), Within(0)] public double CostBase { get; init; }

    /// <summary>In powers of a thousand.</summary>
    [JsonProperty("cost_offset"), Within(0, 100)] public int CostOffset { get; init; }

    /// <summary>In the money of the mode.</summary>
    [JsonIgnore] public double Cost => CostBase * Math.Pow(1000, CostOffset);
    [JsonIgnore] public bool IsFree => Cost <= 0 && ConstructionDurationSeconds <= 0;
}
