using Engine;
using Game.Visuals.Skins;

namespace Content.Cars;

/// <summary>The cars of one body. All that content declares are in the game: a new body with its cars is a new file.</summary>
public sealed class CarLevels : DataAsset
{
    public required IReadOnlyList<CarSkinDefinition> Cars { get; init; }

    /// <summary>From the first level to the last.</summary>
    public static IReadOnlyList<CarSkinDefinition> All =>
        [.. Assets.All<CarLevels>().SelectMany(levels => levels.Cars).OrderBy(car => car.Number)];
}
