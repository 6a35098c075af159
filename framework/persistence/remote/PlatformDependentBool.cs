using Newtonsoft.Json;

namespace Framework;

/// <summary>A setting that is on or off for each platform.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record PlatformDependentBool
{
    [JsonProperty("android")] public bool Android { get; init; }
    [JsonProperty("ios")] public bool Ios { get; init; }
    [JsonProperty("other")] public bool Other { get; init; }

    /// <summary>The value for the platform that the game runs on. That is always a desktop, which counts as <see cref="Other"/>.</summary>
    public bool Value => Other;
}
