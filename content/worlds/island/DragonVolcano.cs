/*
 * Describes the volcano landscape as one lazily built Landscape, with rocking scenery and orange
 * dust.
 */
namespace Content;

/// <summary>The landscape with a volcano, whose embers glow in the air.</summary>
static class DragonVolcano
{
    static readonly WorldArt Art = new("volcano");

    /// <summary>
    /// Lands equals the key at 0.38, where the last value falls from 114 to 0.
    /// </summary>
    public static readonly Asset<Landscape> Land = new(() => new()
    {
        FirstCar = 42,
        Art = Art,
        Scenery = () => Landscapes.Abroad(Art, Landscapes.Rocking, (0, 360), (0, 2)),
        Dust = 0xFFB066,
        Pin = new(92, 3090),
        MapHeight = 460,
        Arrival = new(0.4f, Lands: 0.38f, (0.18f, 1, 1, 114), (0.38f, 1.18f, 0.8f, 0), (0.52f, 0.97f, 1.04f, 2), (0.68f, 1, 1, 0)) { Puffs = 8 },
    });
}
