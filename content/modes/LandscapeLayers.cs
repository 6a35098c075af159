namespace Content;

/// <summary>
/// The layers of a landscape, from back to front. Island, road and board have the same position in each world, and grow with the height of
/// the screen. Other parts can keep their distance from an edge of the screen instead.
/// </summary>
/// <param name="art">The world whose folder has the pictures of island, road and board.</param>
public sealed class LandscapeLayers(WorldArt art)
{
    /// <summary>The lowest layer of the landscape. It covers the whole screen.</summary>
    public required SceneObject Ground { get; init; }

    public SceneObject[] BehindIsland { get; init; } = [];

    /// <summary>The parts of the scenery that are drawn before the road, so that the road can cover them.</summary>
    public SceneObject[] BehindRoad { get; init; } = [];

    /// <summary>
    /// The name of the picture that surrounds the board. It shows the road or, in a world without a road, something else, such as a lawn.
    /// </summary>
    public string Road { get; init; } = "road";

    /// <summary>The parts of the scenery that are drawn after the road and before the board, so that the board can cover them.</summary>
    public SceneObject[] BehindBoard { get; init; } = [];

    /// <summary>The name of a picture that covers the floor of the board; null for none.</summary>
    public string? Blanket { get; init; }

    /// <summary>The parts of the scenery that are drawn after the units on the road, so that they can cover these units.</summary>
    public SceneObject[] AboveUnits { get; init; } = [];

    /// <summary>
    /// Tints the scenery with the time of day, except for <see cref="Ground"/> and <see cref="BehindIsland"/>; null for constant light.
    /// </summary>
    public DayNightColorPreset? Light { get; init; }

    public SceneObject Build()
    {
        // The ground must also fill the strip at the bottom of the screen that is reserved for the advertising banner. The height of this
        // strip counts twice, because the remote value "ui_scale" can halve the size of the landscape.
        Ground.Rect = Rect.Fill(0, 0, 0, -2 * BannerReservedSpace.Reserved);
        var board = Rect.CentreColumn(510, 271, 323);
        var above = new SceneObject("Above", Rect.Fill()) { Ui.RaisedCanvas };
        foreach (var part in AboveUnits) above.Add(part);
        SceneObject[] island =
        [
            Ui.Decoration("Island", Rect.CentreColumn(736, 176, 192), art["island"]).Object,
            .. BehindRoad,
            Ui.Decoration("Road", Rect.CentreColumn(676, 188, 237), art[Road]).Object,
            .. BehindBoard,
            Ui.Decoration("Floor", board, art["board-floor"]).Object,
            .. Blanket == null ? (SceneObject[])[] : [Ui.Decoration("Blanket", board, art[Blanket]).Object],
            above,
        ];
        var land = new SceneObject(art.World, Rect.Fill()) { Ground };
        foreach (var part in BehindIsland) land.Add(part);
        foreach (var part in island) land.Add(SceneryTemplates.Lit(part, Light));
        return land;
    }
}
