namespace Content;

/// <summary>The landscape on the moon, where the sky is always dark.</summary>
static class MoonBase
{
    static readonly WorldArt Art = new("moon");

    public static readonly Asset<Landscape> Land = new(() => new()
    {
        FirstCar = 25,
        Art = Art,
        Scenery = () => Landscapes.Abroad(Art, Landscapes.Floating, (0, 360), (0, 2), isAlwaysNight: true),
        Dust = 0xD6CBFA,
        Pin = new(-20, 2200),
        Light = null,
        Reception = ScrambleMode.All,
    });
}
