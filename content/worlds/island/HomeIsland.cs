namespace Content;

/// <summary>The landscape in which the main game begins.</summary>
static class HomeIsland
{
    public static readonly Asset<Landscape> Land = new(() => new()
    {
        FirstCar = 1,
        Art = WorldArt.Home,
        Scenery = Landscapes.Home,
        Dust = 0xFFF3D0,
        Pin = new(-80, 600),
    });
}
