namespace Content;

/// <summary>The landscape of mountains where it always snows.</summary>
static class FrostyPeaks
{
    static readonly WorldArt Art = new("winter");

    public static readonly Asset<Landscape> Land = new(() => new()
    {
        FirstCar = 13,
        Art = Art,
        Scenery = () => Landscapes.Abroad(Art, Landscapes.Rocking, (250, 290), (25, 50)),
        Dust = 0xFFFFFF,
        Pin = new(-100, 1400),
    });
}
