namespace Content;

/// <summary>The trucks of one body. A new body with its trucks is a new file.</summary>
public sealed class TruckLevels : DataAsset
{
    public required IReadOnlyList<TruckSkinDefinition> Trucks { get; init; }

    /// <summary>From the first level to the last.</summary>
    public static IReadOnlyList<TruckSkinDefinition> All =>
        [.. Assets.All<TruckLevels>().SelectMany(levels => levels.Trucks).OrderBy(truck => truck.Number)];
}
