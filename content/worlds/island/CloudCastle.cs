/*
 * Describes the castle landscape as one lazily built Landscape, with floating scenery and white
 * dust.
 */
namespace Content;

/// <summary>The landscape with a castle that stands on clouds.</summary>
static class CloudCastle
{
    static readonly WorldArt Art = new("castle");

    /// <summary>
    /// Lands repeats the time 0.62, the key whose last value is 0; move both together.
    /// </summary>
    public static readonly Asset<Landscape> Land = new(() => new()
    {
        FirstCar = 51,
        Art = Art,
        Scenery = () => Landscapes.Abroad(Art, Landscapes.Floating, (0, 20), (60, 120)),
        Dust = 0xFFFFFF,
        Pin = new(20, 3536),
        MapHeight = 460,
        Arrival = new(0.6f, Lands: 0.62f, (0.2f, 1, 1, 78), (0.42f, 0.98f, 1.03f, 42), (0.62f, 1.07f, 0.93f, 0), (0.8f, 0.98f, 1.02f, 2)),
    });
}
