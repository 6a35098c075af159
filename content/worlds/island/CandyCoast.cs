/*
 * Describes the candy landscape as one lazily built Landscape, with its scenery, dust, place on
 * the map and arrival.
 */
namespace Content;

/// <summary>The landscape of sweets, in which pink hearts fall through the air.</summary>
static class CandyCoast
{
    static readonly WorldArt Art = new("candy");

    /// <summary>
    /// Lands has to match the key at 0.36, where the last value first reaches 0.
    /// </summary>
    public static readonly Asset<Landscape> Land = new(() => new()
    {
        FirstCar = 33,
        Art = Art,
        Scenery = () => Landscapes.Abroad(Art, Landscapes.Rocking, (250, 290), (25, 50)),
        Dust = 0xFFD6E8,
        Pin = new(-50, 2630),
        MapHeight = 460,
        WayOnMap = "map-way",
        Arrival = new(
            0.5f, Lands: 0.36f, (0.16f, 1, 1, 90), (0.36f, 1.2f, 0.8f, 0), (0.5f, 0.9f, 1.12f, 10), (0.64f, 1.08f, 0.93f, 0), (0.8f, 0.97f, 1.03f, 0)),
    });
}
