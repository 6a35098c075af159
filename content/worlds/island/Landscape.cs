using System.Numerics;

namespace Content;

/// <summary>
/// One of the landscapes that the player of the main game reaches one after another. To add a landscape, add a file with another asset of
/// this type, the drawings of the landscape and of its section of the world map, and the texts of its greeting.
/// </summary>
public sealed class Landscape : DataAsset
{
    /// <summary>The level of the car with which the player reaches the landscape, unless remote settings change it.</summary>
    public required int FirstCar { get; init; }
    public required WorldArt Art { get; init; }
    public required Func<SceneObject> Scenery { get; init; }

    /// <summary>The colour of the dust that flies up when a new slot lands on the board.</summary>
    public required uint Dust { get; init; }
    public Hop Arrival { get; init; } = Hop.Usual;

    /// <summary>Tints the slots with the time of day; null for constant light.</summary>
    public DayNightColorPreset? Light { get; init; } = Sky.Places;

    /// <summary>The position of the landscape's pin on the world map, from the middle of the map's lower edge.</summary>
    public required Vector2 Pin { get; init; }

    /// <summary>The height of the landscape's section of the world map.</summary>
    public float MapHeight { get; init; } = 560;

    /// <summary>
    /// The name of a picture that shows the road to this landscape, on the previous landscape's section of the world map. Null for none.
    /// </summary>
    public string? WayOnMap { get; init; }

    /// <summary>
    /// The kind of characters that replace the missing letters while a greeting appears letter by letter. By default, the missing letters
    /// are left out.
    /// </summary>
    public ScrambleMode Reception { get; init; } = ScrambleMode.None;

    /// <summary>All landscapes, in the order in which the player reaches them.</summary>
    public static IReadOnlyList<Landscape> All => [.. Assets.All<Landscape>().OrderBy(land => land.FirstCar)];
}
