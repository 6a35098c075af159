using Content.Board;
using Content.Looks;
using Content.Modes;
using Content.Road;
using Engine;
using Game.Board.Items;
using Game.Earning.Road;
using Game.Model.Wallet;
using Game.Visuals.Build;
using Game.Visuals.Scenery;
using Game.Visuals.Skins;

namespace Content.Worlds.Gems;

/// <summary>The crystal mine: gems in a cave, out on rails in carts.</summary>
public static class Mine
{
    public static readonly WorldArt Art = new("gems");

    static readonly Asset<BasicBuildAnimation> Build = new(() => new());

    public static readonly Asset<MultiTemplatesDefinition> Cave = new(() => new()
    {
        AvailablePresets = [SceneryTemplates.Preset(Art, Scenery)],
        DefaultConfig = [new(1, Art.World)],
    });

    public static readonly Asset<CurrencySkin> Money = new(() => Currencies.Skin(0x9CFFE2, 0x9CFFE2, Color.Of(0x0B8E7A), Art["money/coin"],
        Art["money/coin-rimmed"], Art["money/coins-few"], Art["money/coin-bag"], Art["money/coin-chest"], Art["money/particle-coin"]));

    static SceneObject Scenery() => SceneryTemplates.Landscape(Art, behind:
    [
        new("Top", Ui.DrawnScreen(Corner.Top)) { Standing("cave-roof", 360, 0, 1), Standing("ledge", 136, 174, 1) },
    ], around:
    [
        new("Bottom", Ui.DrawnScreen(Corner.Bottom)) { Standing("crystals-violet", 632, 1132, 0.74f) },
    ], above:
    [
        new("Top", Ui.DrawnScreen(Corner.Top)) { Standing("crystals-pink", 42, 224, 0.52f), Standing("crystals-cyan", 680, 224, 0.52f) },
        new("Bottom", Ui.DrawnScreen(Corner.Bottom)) { Standing("crystals-gold", 38, 1036, 0.62f), Standing("crystals-green", 682, 1036, 0.62f) },
    ]);

    /// <summary>With its pivot at a point of the drawn screen.</summary>
    static Image Standing(string name, float x, float y, float scale)
    {
        var sprite = Art[name];
        var (size, pivot) = (sprite.Size * scale, sprite.Pivot * scale);
        return Ui.Still(name, Rect.Drawn(x - pivot.X, y - size.Y + pivot.Y, size.X, size.Y), sprite);
    }

    static readonly Template<SlotUnitController> GemInPlace = new(() =>
    {
        // On the canvas of 256, the light is as large as the gem's own, round its middle.
        const float scale = ItemTemplates.UnitSize / 256;
        var light = Ui.Still("Light", Rect.Centre(264 * scale, 264 * scale, 0, ItemTemplates.UnitHeight + 30 * scale), Sprites.Glow);
        light.Color = Color.White.Faded(0.5f);
        return ItemTemplates.BuildUnit(parts => new GemSlotUnitController { Parts = parts, ColoredBackground = light }, light);
    });

    static readonly Template<UnitOnTrack> Cart = new(() =>
    {
        const float scale = RoadTemplates.RunnerSize / 256, gemSize = 256 * 0.56f;
        var light = Ui.Still("Light", Rect.Centre(124, 124, 0, 3), Sprites.Glow);
        light.Color = Color.White.Faded(0.75f);
        // The gem's middle lies 30 above that of its canvas.
        var gem = Ui.Still("Gem", Rect.Centre(gemSize, gemSize, 0, 3 - 30 * 0.56f), Sprite.Empty);
        var load = new SceneObject("Load", Rect.Centre(256, 256)) { Ui.Picture("Cart", Rect.Fill(), Art["units/cart"]), light, gem };
        load.SetScale(scale);
        var runner = RoadTemplates.BuildRunner(new("Body", Rect.Centre(0, 0)) { load }, out var shadow, out var trail, out var smoke);
        return runner.Add(new GemUnitOnTrack { Image = gem, Light = light, Shadow = shadow, TurboTrail = trail, StartBoostParticles = smoke });
    });

    public static readonly Asset<GemsGameModeSkin> GemsLook = new(() => Skins.Complete(new GemsGameModeSkin
    {
        EventGameModePrefix = "gems",
        MultiTemplatesDefinition = Cave,
        TitleSprite = Art["emblem"],
        PrimaryCurrencySkin = Money,
        Elements = Skins.Elements(Art["level-pill"], Art["finish-line"]),
        Music = [Songs.Calm],
        UnitSkins = Gems.All,
        UnitTemplate = GemInPlace,
        UnitOnTrackTemplate = Cart,
        UnitBuildAnimation = Build,
        BuildAnimViewTemplate = Gems.View,
    }));
}
