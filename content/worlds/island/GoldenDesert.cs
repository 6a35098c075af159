namespace Content;

/// <summary>The desert landscape, in which the wind carries grains of sand through the air.</summary>
static class GoldenDesert
{
    static readonly WorldArt Art = new("desert");

    public static readonly Asset<Landscape> Land = new(() => new()
    {
        FirstCar = 7,
        Art = Art,
        Scenery = () => Landscapes.Abroad(Art, Landscapes.Still, (0, 20), (60, 120)),
        Dust = 0xFFE3A6,
        Pin = new(100, 1000),
    });
}
