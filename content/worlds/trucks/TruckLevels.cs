namespace Content;

/// <summary>The trucks that share one body. To add a body with its trucks, add a file with another asset of this type.</summary>
public sealed class TruckLevels : DataAsset
{
    public required IReadOnlyList<TruckSkinDefinition> Trucks { get; init; }

    /// <summary>All trucks, from the first level to the last.</summary>
    public static IReadOnlyList<TruckSkinDefinition> All =>
        [.. Assets.All<TruckLevels>().SelectMany(levels => levels.Trucks).OrderBy(truck => truck.Number)];
}
