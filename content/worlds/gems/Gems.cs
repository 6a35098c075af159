/*
 * Defines the sixteen gems of the mine event and the two ways to show one: as a plain picture, and
 * inside a stone that breaks open. All gives each definition the View template, while
 * Mine.GemsLook takes both the list and InStone. InStone is run by an animator that waits in
 * Closed until the Crack trigger, which Mine.Build names, and comes to rest in Free. Both
 * templates start with an empty gem picture and hand it to a GemView as its MainImage.
 */
namespace Content;

public static class Gems
{
    /// <summary>Shows a gem on a canvas of 256 × 256, the size in which all units are drawn.</summary>
    public static readonly Template<GemView> View = new(() =>
    {
        var image = Ui.Decoration("Picture", Rect.Fill(), Sprite.Empty);
        return new SceneObject("Gem", Rect.Centre(256, 256)) { image }.Add(new GemView { MainImage = image });
    });

    /// <summary>The animator trigger that breaks the stone around a new gem.</summary>
    public const string Crack = "Crack";

    /// <summary>A new gem inside a stone. Each of three blows lets out more light; then the stone breaks and the gem appears.</summary>
    public static readonly Template<GemView> InStone = new(() =>
    {
        // The blows fall at 0, 0.45 and 0.9 seconds. The last shake takes 0.15 seconds and so ends
        // at 1.05, just when the halves part. If the number of blows or the gap between them
        // grows, this time has to grow too.
        const float between = 0.45f, shake = 4, apart = 1.05f;
        var gem = Ui.Decoration("Gem", Rect.Fill(), Sprite.Empty);
        var light = Ui.Decoration("Light", Rect.Centre(264, 264, 0, 30), Sprites.Glow);
        var left = Ui.Decoration("Left", Rect.Fill(), Mine.Art["build/shell-left"]);
        var right = Ui.Decoration("Right", Rect.Fill(), Mine.Art["build/shell-right"]);
        var stone = new SceneObject("Stone", Rect.Fill()) { left, right };
        Action<float> turn = angle => stone.LocalAngles = new(0, 0, angle), size = gem.Object.SetScale, glow = light.SetAlpha;
        // At x = 150, where the Crack clip ends, the left half is 150 to the left, 50 higher and
        // turned by 50. The right half mirrors it.
        Action<float> spread = x =>
        {
            left.Object.AnchoredPosition = new(-x, x / 3, 0);
            right.Object.AnchoredPosition = new(x, x / 3, 0);
            left.Object.SetAngle(x / 3);
            right.Object.SetAngle(-x / 3);
        };
        Action<float> opacity = alpha =>
        {
            left.SetAlpha(alpha);
            right.SetAlpha(alpha);
        };
        var closed = new Clip(0.1f).Hold(size, 0).Hold(glow, 0).Hold(turn, 0).Hold(spread, 0).Hold(opacity, 1);
        var crack = new Clip(apart + 0.5f).Hold(size, 0);
        for (int blow = 0; blow < 3; blow++)
        {
            float start = blow * between;
            // The light grows by a third per blow, from 0 to 1/3 in the first. The divisor must
            // stay a float, because blow / 3 in integers would be 0 for all three blows.
            crack.At(start, static () => Sound.Play(GameMode.Current?.GameModeSkin.SoundModel.PickaxeHit))
                .Move(turn, shake, -shake, start, start + 0.06f).Move(turn, -shake, 0, start + 0.06f, start + 0.15f)
                .Move(glow, blow / 3f, (blow + 1) / 3f, start, start + 0.1f);
        }
        crack.Move(spread, 0, 150, apart, apart + 0.4f, Eases.OutQuad).Move(opacity, 1, 0, apart + 0.1f, apart + 0.4f).Move(glow, 1, 0.6f, apart, apart + 0.3f)
            .Pop(size, 1.12f, apart, apart + 0.3f);
        // Skipping leads from Closed or Crack straight to Free, which has no way out. Free
        // therefore sets the final values itself. It can leave out the angle and spread of the
        // stone, which is invisible at opacity 0.
        var animator = new Animator(Crack, AUnitView.SkipAllAnims).With(
            new State("Closed", closed).On(Crack, "Crack").While(AUnitView.SkipAllAnims, "Free"),
            new State("Crack", crack).After("Free").While(AUnitView.SkipAllAnims, "Free"),
            new State("Free", new Clip(0.1f).Hold(size, 1).Hold(glow, 0.6f).Hold(opacity, 0)));
        // The order of the children is the order of drawing: the light lies behind the gem, and
        // the stone covers both until it fades.
        return new SceneObject("InTheRough", Rect.Centre(256, 256)) { light, gem, stone, animator }.Add(new GemView { MainImage = gem, Light = light });
    });

    /// <summary>
    /// Builds new definitions at each read, so keep the result where the same objects are needed
    /// again.
    /// </summary>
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

    static GemSkinDefinition Gem(int number, string name, string picture, uint color) =>
        new() { Number = number, DisplayName = name, Template = View, SpriteFront = Mine.Art["units/" + picture], PrimaryColor = Color.FromRgb(color) };
}
