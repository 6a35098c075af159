using System.Numerics;

namespace Content;

/// <summary>A place on the road of the main game. All that content declares lie on it: a new one is a new file and its drawings.</summary>
public sealed class Landscape : DataAsset
{
    /// <summary>The best car that leads there.</summary>
    public required int FirstCar { get; init; }
    public required WorldArt Art { get; init; }
    public required Func<SceneObject> Scenery { get; init; }

    /// <summary>The colour of what flies up when a new place lands.</summary>
    public required uint Dust { get; init; }
    public Hop Arrival { get; init; } = Hop.Usual;

    /// <summary>Of the day on the places; none where it is always the same.</summary>
    public DayNightColorPreset? Light { get; init; } = Sky.Places;

    /// <summary>On the map, from the middle of its lower edge.</summary>
    public required Vector2 Pin { get; init; }

    /// <summary>Of its piece of the map.</summary>
    public float MapHeight { get; init; } = 560;

    /// <summary>Lies over the piece below, where the road has ended before.</summary>
    public string? WayOnMap { get; init; }

    /// <summary>How well the one who greets is understood.</summary>
    public ScrambleMode Reception { get; init; } = ScrambleMode.None;

    /// <summary>In the order of the road.</summary>
    public static IReadOnlyList<Landscape> All => [.. Assets.All<Landscape>().OrderBy(land => land.FirstCar)];
}
