namespace Content;

/// <summary>The jungle landscape, in which leaves fall through the air.</summary>
static class LostJungle
{
    static readonly WorldArt Art = new("jungle");

    public static readonly Asset<Landscape> Land = new(() => new()
    {
        FirstCar = 19,
        Art = Art,
        Scenery = () => Landscapes.Abroad(Art, Landscapes.Rocking, (240, 300), (25, 45)),
        Dust = 0xC9F08A,
        Pin = new(110, 1800),
    });
}
