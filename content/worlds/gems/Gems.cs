using Content.Looks;
using Engine;
using Game.Visuals.Skins;
using Game.Visuals.Units.Gems;

namespace Content.Worlds.Gems;

public static class Gems
{
    /// <summary>On the canvas of 256 on which all units are drawn.</summary>
    public static readonly Template<GemView> View = new(() =>
    {
        var picture = Ui.Still("Picture", Rect.Fill(), Sprite.Empty);
        return new SceneObject("Gem", Rect.Centre(256, 256)) { picture }.Add(new GemView { MainImage = picture });
    });

    public static IReadOnlyList<GemSkinDefinition> All =>
    [
        Gem(1, "Lucky Pebble", "pebble", 0xF0B98A),
        Gem(2, "Frosty Quartz", "quartz", 0xEBD8FF),
        Gem(3, "Amber Snack", "amber", 0xFFA91F),
        Gem(4, "Jade Doughnut", "jade", 0x49CF7C),
        Gem(5, "Grumpy Geode", "geode", 0xBE62FF),
        Gem(6, "Lagoon Wink", "aqua", 0x25D6E2),
        Gem(7, "Dragon Tear", "opal", 0xFF7A2A),
        Gem(8, "Midnight Kite", "sapphire", 0x4B86FF),
        Gem(9, "Honey Hex", "citrine", 0xFFCB2A),
        Gem(10, "Pink Peak", "tourmaline", 0xFF55A8),
        Gem(11, "Clover Vault", "emerald", 0x45CE42),
        Gem(12, "Ruby Rascal", "ruby", 0xFF4358),
        Gem(13, "Sunset Topaz", "topaz", 0xFF9A1F),
        Gem(14, "Mermaid Bloom", "flower", 0x1FD9B4),
        Gem(15, "Dragon Heart", "heart", 0xC24DFF),
        Gem(16, "Mountain Crown", "crown", 0xFFE27A),
    ];

    static GemSkinDefinition Gem(int number, string name, string picture, uint color)
    {
        var sprite = Mine.Art["units/" + picture];
        return new() { Number = number, DisplayName = name, Template = View, SpriteFront = sprite, SpriteTop = sprite, PrimaryColor = Color.Of(color) };
    }
}
