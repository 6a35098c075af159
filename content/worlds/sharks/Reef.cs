using Content.Board;
using Content.Looks;
using Content.Modes;
using Engine;
using Game.Board.Items;
using Game.Meta.Events;
using Game.Model.Wallet;
using Game.Visuals.Scenery;
using Game.Visuals.Skins;

namespace Content.Worlds.Sharks;

/// <summary>The shark reef: sharks that earn in their bubbles, on a plateau in the sea.</summary>
public static class Reef
{
    public static readonly WorldArt Art = new("sharks");

    /// <summary>Also the beginning of the names of its saves.</summary>
    const string ID = "sharks";

    public static readonly Asset<AttributedSong> Song = new(() => Songs.Of(Art));

    static readonly Asset<MultiTemplatesDefinition> Plateau = SceneryTemplates.Only(Art, Scenery, dust: 0xC9FFF4);
    static readonly Asset<CurrencySkin> Money = Currencies.Money(Art, text: 0xFFE3C9, onCream: 0xC43A52);

    static SceneObject Scenery() => SceneryTemplates.Landscape(Art, behind:
    [
        SceneryTemplates.Ground(Art),
    ], around:
    [
        new("Bottom", Ui.DrawnScreen(Corner.Bottom)) { Drifting(Thing("turtle", 632, 1108, 0.78f, angle: -6)) },
    ], ground:
    [
        new("Light", Ui.DrawnScreen(Corner.Top)) { Shaft(132, 0.8f, 6), Shaft(343, 0.7f, 0), Shaft(582, 0.8f, -6) },
    ], above:
    [
        new("Top", Ui.DrawnScreen(Corner.Top))
        {
            Thing("coral-pink", 50, 262, 0.72f),
            Swaying(Thing("weed", 668, 262, 0.74f)),
            Thing("starfish", 58, 392, 0.62f, angle: -14),
            Thing("coral-violet", 668, 430, 0.7f, isMirrored: true),
            Thing("sponge", 54, 486, 0.6f),
            Drifting(Thing("jellyfish", 60, 570, 0.84f)),
            Thing("sponge", 662, 640, 0.8f),
            Bubbles(664, 590),
        },
        new("Bottom", Ui.DrawnScreen(Corner.Bottom))
        {
            Swaying(Thing("weed", 42, 700, 0.9f)),
            Thing("coral-violet", 74, 716, 0.66f),
            Thing("coral-pink", 652, 880, 0.8f, isMirrored: true),
            Swaying(Thing("weed", 680, 886, 0.7f, isMirrored: true)),
            Thing("clam", 178, 1026, 0.62f),
            Thing("coral-violet", 44, 1012, 0.8f),
            Thing("sponge", 672, 1016, 0.74f),
            Thing("starfish", 560, 1024, 0.6f, angle: 10),
            Bubbles(60, 800),
            Bubbles(200, 1100),
            Bubbles(184, 1000),
        },
    ]);

    /// <param name="angle">Clockwise.</param>
    static SceneObject Thing(string name, float x, float y, float scale, float angle = 0, bool isMirrored = false)
    {
        var thing = SceneryTemplates.RoundPivot(SceneryTemplates.Standing(Art, name, x, y, scale)).Object.Turned(-angle);
        if (isMirrored) thing.LocalScale = new(-1, 1, 1);
        return thing;
    }

    static SceneObject Shaft(float x, float scale, float angle) => Swinging(Thing("light-shaft", x, 190, scale, angle), 2, 7);

    static SceneObject Swaying(SceneObject weed) => Swinging(weed, 5, 3);

    static SceneObject Swinging(SceneObject thing, float degrees, float seconds)
    {
        float rest = thing.LocalAngles.Z;
        thing.Add(Motion.Always(new Clip(seconds, loop: true).Swing(angle => thing.Turned(rest + angle), degrees)));
        return thing;
    }

    /// <summary>Rises and sinks.</summary>
    static SceneObject Drifting(SceneObject swimmer)
    {
        float rest = swimmer.AnchoredPosition.Y;
        swimmer.Add(Motion.Always(new Clip(4, loop: true).Swing(way => swimmer.SetY(rest + way), 6)));
        return swimmer;
    }

    static SceneObject Bubbles(float x, float y)
    {
        var bubbles = new Particles
        {
            Sprite = Art["bubble"],
            Rate = 0.6f,
            Size = (8, 20),
            SizeOverLife = new(new(0, 0.6f), new(0.9f, 1), new(1, 0)),
            Speed = (30, 50),
            Direction = (85, 95),
            Gravity = 0,
            Life = (2, 3),
            Angle = (0, 0),
            Spin = (0, 0),
        };
        return new("Bubbles", Rect.Drawn(x - 8, y, 16, 0)) { bubbles, new ViewParticleSystemBehavior { Particles = bubbles } };
    }

    static readonly Template<SlotUnitController> SharkInPlace = new(() =>
    {
        const float diameter = 150;
        var fill = Layer("Fill", diameter);
        (fill.Kind, fill.From) = (ImageKind.Filled, Side.Bottom);
        var bubble = new SceneObject("Bubble", Rect.Centre(diameter, diameter, 0, 7))
        {
            Layer("Glow", 190).Named(out var glow), Layer("Back", diameter), fill, Layer("Shine", diameter),
        };
        return ItemTemplates.BuildFigure(Art, (parts, figure, payout) => new SharkSlotUnitController
        {
            Parts = parts,
            TemplateParent = figure,
            AnimatorTriggerOnEarned = Figures.Earned,
            Gauge = new(fill, glow, payout) { Min = 0.06f, Max = 0.94f, HighlightThreshold = 0.72f },
        }, bubble, scale: 0.59f, payout: 62);

        static Image Layer(string name, float size) => Ui.Still(name, Rect.Centre(size, size), Art["bubble-" + name.ToLowerInvariant()]);
    });

    public static readonly Asset<SharksGameModeSkin> Look = new(() => Skins.OfWorldWithoutRoad(Art, button: 0x2CC3F5, Song, new SharksGameModeSkin
    {
        EventGameModePrefix = ID,
        MultiTemplatesDefinition = Plateau,
        PrimaryCurrencySkin = Money,
        TermOverrides = ModeTerms.Of("sharks"),
        UnitSkins = Sharks.All,
        ScaleOnBuyControl = 0.82f,
        DefaultUnitTemplate = Sharks.View,
        UnitTemplate = SharkInPlace,
        UnitBuildAnimation = Arrival.Build,
        BuildAnimViewTemplate = Sharks.New,
    }));

    public static readonly Asset<EventDefinition> Event = new(() => new() { EventID = ID, Turn = 3, GameModeDefinition = GameModes.Event, Look = Look });
}
