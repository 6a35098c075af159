/*
 * Lists the sixteen boats of the bathtub race, which Regatta.Look takes as its unit skins, and
 * turns each row into a definition with two pictures and a trail colour.
 */
namespace Content;

static class Boats
{
    public static IReadOnlyList<PreRenderedUnitSkinDefinition> All =>
    [
        Boat(1, "Homework Boat", "paper", 0xE4F0FF),
        Boat(2, "Soapy Sailor", "soap", 0xFFC4E4),
        Boat(3, "Squeaky Skipper", "duck", 0xFFF08A),
        Boat(4, "Nutshell Nelly", "nutshell", 0xC9F79A),
        Boat(5, "Red Rascal", "sloop", 0xFFB4A8),
        Boat(6, "Swanky Swan", "swan", 0xFFD9F0),
        Boat(7, "Tough Tug", "tug", 0xA8F0D0),
        Boat(8, "Hot Splash", "speedboat", 0xFFC07A),
        Boat(9, "Hover Puff", "hovercraft", 0xDCC0FF),
        Boat(10, "Spoon Viking", "dragon", 0xB8F08A),
        Boat(11, "Merry Ferry", "ferry", 0xA8DCFF),
        Boat(12, "Jolly Quacker", "pirate", 0xFF9AA8),
        Boat(13, "Bubble Queen", "liner", 0xFFE0D0),
        Boat(14, "Mermaid Galley", "shell", 0xB8FFF0),
        Boat(15, "Golden Steamer", "steamer", 0xFFE36B),
        Boat(16, "Emperor of the Plug", "submarine", 0xC9A8FF),
    ];

    /// <summary>
    /// Both pictures are found by one name: "duck" leads to units/duck-side for the view from the
    /// side and units/duck-top for the one from above. A new boat therefore needs both in
    /// Regatta.Art.
    /// </summary>
    static PreRenderedUnitSkinDefinition Boat(int number, string name, string picture, uint trail) => new()
    {
        Number = number,
        DisplayName = name,
        SpriteFront = Regatta.Art[$"units/{picture}-side"],
        PictureFromAbove = Regatta.Art[$"units/{picture}-top"],
        TrailColor = Color.FromRgb(trail),
    };
}
