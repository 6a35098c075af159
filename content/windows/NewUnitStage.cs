/*
 * Builds the scene in which two old units hop, a beam of light falls and a new unit appears. The
 * template calls Middle for the objects at the centre of the screen and Next for the card of the
 * next unit, and Middle also hands out the moving parts as a Parts record. Animate fills the
 * animator with clips that act on those parts, and BuildAnimTemplate receives the references to
 * the scene. The clips repeat some positions of the layout, so the two have to be changed
 * together.
 */
namespace Content;

/// <summary>Shows how two equal units merge into one that the player has not seen before.</summary>
public static class NewUnitStage
{
    /// <summary>A new unit is drawn in a square with the side length Canvas, and then scaled up to the side length UnitSize.</summary>
    const float UnitSize = 501.3f, Canvas = 256;

    /// <summary>
    /// Two points in a car's picture: the ground below its middle, and the ground below its rear wheel. They are fractions of the picture's
    /// size, from the lower left corner.
    /// </summary>
    static readonly System.Numerics.Vector2 Foot = new(0.5f, 0.28f), RearWheel = new(0.28f, 0.28f);

    public static readonly Template<BuildAnimTemplate> Units = new(() =>
    {
        // The initializer assigns parts, next and build, so the animator can only be wired up
        // after it. Build starts inactive with its pointer area, and the merge clip switches it on
        // at 0.9 s.
        var sceneObject = new SceneObject("NewUnit", Rect.Fill())
        {
            Middle(out var parts),
            new SceneObject("Lower", Ui.ReferenceScreen(Anchor.Bottom)) { Next(out var next) },
            new SceneObject("Build", Rect.Fill(), active: false) { new PointerArea() }.Add(new BuildAnimController()).Assign(out var build),
        };
        var animator = new Animator("Complete", "Reset", "Celebration");
        var explosion = new PlayExplosionSound();
        sceneObject.Add(explosion);
        sceneObject.Add(animator);
        Animate(animator, parts, build.Object, explosion);
        // NextCard is the parent of the silhouette. This works because Next puts that picture
        // directly into the card's object; with another object between them, NextCard would be
        // only the inner one.
        return sceneObject.Add(new BuildAnimTemplate
        {
            OldUnit1 = parts.First.Unit,
            OldUnit2 = parts.Second.Unit,
            OldLevels = [parts.First.Level, parts.Second.Level],
            NextUnit = next,
            NextCard = next.Object.Parent!,
            BuildWrapper = parts.Wrapper,
            BuildAnimController = build,
            MergeAnim = animator,
            UnitName = parts.Name,
            UnitLevel = parts.Level,
            EarningsPerSecond = parts.Earnings,
        });
    });

    sealed record OldUnit(SceneObject Place, Image Unit, Label Level);

    /// <summary>The objects that change while the new unit is presented.</summary>
    sealed record Parts(
        Particles[] Confetti, OldUnit First, OldUnit Second, Image Plus, Image Ring, Image Light, Image Shadow, SceneObject Unit,
        SceneObject Tilt, SceneObject Wrapper, Action Puff, Image[] Sparkles, SceneObject Pill, Label Level, Label Name,
        CurrencyDisplay Earnings);

    static SceneObject Middle(out Parts parts)
    {
        OldUnit first = Old(185.1f), second = Old(393.1f);
        // Scales the square of 256 by about 1.958 to a side of 501.3, so the contents of the
        // wrapper can keep the coordinates of Canvas.
        var wrapper = new SceneObject("BuildWrapper", Rect.Centre(Canvas, Canvas)) { LocalScale = new(UnitSize / Canvas) };
        // Tilt is a separate object inside Unit because the two need different pivots: Unit stands
        // on the ground below its middle, but a wheelie turns around the rear wheel.
        var tilt = new SceneObject("Tilt", Rect.Centre(UnitSize, UnitSize).WithPivot(RearWheel)) { wrapper };
        Image[] sparkles = [Sparkle(124, 534, 52), Sparkle(543, 498, 64), Sparkle(594, 650, 36), Sparkle(100, 672, 36)];
        var income = new SceneObject("Income", Rect.FromTopLeft(231, 963, 258, 66))
        {
            Ui.Decoration("Pill", Rect.Fill(), Sprites.AmountPill),
            Ui.Decoration("Icon", Rect.FromTopLeft(17, 10, 46, 46), Sprites.Coin).Assign(out var coin),
            Ui.Text("Amount", Ui.OnBaseline(TextStyles.Income, 147, 46, 168), TextStyles.Income).Assign(out var amount),
        };
        // Light has its pivot at the top, y = 327, which is the middle of the plus and the ring,
        // so scaling its height makes the beam grow downwards. The foot of the unit is at 431.7 +
        // 0.72 * 501.3, about 792.6, close to the middle of the shadow at 792. If the unit moves,
        // the shadow and the puffs have to move too.
        var middle = new SceneObject("Middle", Ui.ReferenceScreen(Anchor.Centre))
        {
            Ui.Confetti(Rect.FromTopLeft(0, 180, 720, 880), Sprites.BarParticle).Assign(out var bars),
            Ui.Confetti(Rect.FromTopLeft(0, 180, 720, 880), Sprites.StarParticle).Assign(out var stars),
            first.Place,
            second.Place,
            Ui.Decoration("Plus", Rect.FromTopLeft(335, 302, 50, 50), Sprites.Plus).Assign(out var plus),
            Ui.Decoration("Ring", Rect.FromTopLeft(260, 227, 200, 200), Sprites.Ring).Assign(out var ring),
            Ui.Decoration("Stage", Rect.FromTopLeft(91, 699, 538, 176), Sprites.Stage),
            Ui.Decoration("Light", Rect.FromTopLeft(240, 327, 240, 470).WithPivot(Anchor.Top), Sprites.LightBand).Assign(out var light),
            Ui.UnitShadow(Rect.FromTopLeft(157, 764.6f, 406.1f, 54.9f)).Assign(out var shadow),
            new SceneObject("Unit", Rect.FromTopLeft(109.3f, 431.7f, UnitSize, UnitSize).WithPivot(Foot)) { tilt }.Assign(out var unit),
            Ui.Puffs(Rect.FromTopLeft(200, 785, 320, 0), out var puff),
        };
        foreach (var sparkle in sparkles) middle.Add(sparkle);
        var gold = Ui.Decoration("New", default, Sprites.LevelPillNew);
        middle.Add(Ui.LevelPill(Rect.FromTopLeft(337, 849, 46, 38), out var level, gold).Assign(out var pill));
        middle.Add(Ui.Text("Name", Ui.OnBaseline(TextStyles.UnitName, 360, 944), TextStyles.UnitName).Assign(out var name));
        middle.Add(income);
        var earnings = income.Add(new CurrencyDisplay
        {
            TextField = amount,
            CurrencyImage = coin,
            Sufix = "/s",
            UpdateTextColor = true,
            SwapColors = true,
        });
        parts = new(
            [bars, stars], first, second, plus, ring, light, shadow, unit, tilt, wrapper, puff, sparkles, pill, level, name, earnings);
        return middle;
    }

    static OldUnit Old(float x)
    {
        var pad = Ui.Decoration("Place", Rect.Fill(), WorldArt.Home["place"]);
        pad.Object.Add(new GameModeSpriteSwitcher { SpriteID = ElementIds.Place });
        var sceneObject = new SceneObject("OldUnit", Rect.FromTopLeft(x, 265.1f, 141.8f, 146.3f))
        {
            pad,
            Ui.UnitShadow(Rect.Centre(117.9f, 13.6f, 0, -31.8f)),
            Ui.Decoration("Picture", Rect.Centre(140.8f, 140.8f, 0, -1), Sprite.Empty).Assign(out var unit),
            Ui.LevelPill(Rect.Centre(46, 38, 0, -59.8f), out var level),
        };
        return new(sceneObject, unit, level);
    }

    /// <summary>Creates a twinkling star. Larger stars twinkle more slowly.</summary>
    static Image Sparkle(float x, float y, float size)
    {
        // A size of 36 gives 0.8 + 0.72 = 1.52 s, and a size of 64 gives 2.08 s.
        float seconds = 0.8f + size / 50;
        var sparkle = Ui.Decoration("Sparkle", Rect.FromTopLeft(x, y, size, size), Sprites.Sparkle);
        // The second half ends at the alpha with which the first half starts, so the loop has no
        // jump.
        sparkle.Object.Add(Motion.Play(new Clip(seconds, loop: true)
            .Move(sparkle.SetAlpha, 1, 0.3f, 0, seconds / 2, Eases.InOutSine)
            .Move(sparkle.SetAlpha, 0.3f, 1, seconds / 2, ease: Eases.InOutSine)));
        return sparkle;
    }

    /// <summary>Creates a card with the silhouette of the next unit, which the player has not discovered yet.</summary>
    static SceneObject Next(out Image unit)
    {
        var shape = Ui.Decoration("Unit", Rect.FromTopLeft(21, 10, 100, 100), Sprite.Empty).Assign(out unit);
        (shape.Material, shape.Color) = (Material.Silhouette, Colors.Undiscovered);
        var card = Ui.Decoration("Card", Rect.Fill(), Sprites.LockedPicture);
        card.Color = Colors.White.Faded(0.45f);
        return new SceneObject("Next", Rect.FromTopLeft(554, 1066, 142, 128))
        {
            card,
            shape,
            Ui.Text("Label", Ui.OnBaseline(TextStyles.NextUnit, 71, 114), TextStyles.NextUnit, "new_unit.next"),
        };
    }

    static void Animate(Animator animator, Parts parts, SceneObject build, PlayExplosionSound explosion)
    {
        // The value of oldY repeats the position that Old gives to a place: 265.1 + 146.3 / 2 =
        // 338.25 below the top, negative because Y grows upwards. With another value the old units
        // would jump as they start to hop. The other three are moments in the merge clip.
        const float oldY = -338.25f, hop = 0.45f, landing = 0.7f, start = 0.9f;
        Action<float> first = parts.First.Place.SetY, second = parts.Second.Place.SetY, ring = parts.Ring.SetAlpha;
        Action<float> light = parts.Light.SetAlpha, fall = y => parts.Light.Object.LocalScale = new(1, y, 1);
        Action<float> lift = parts.Unit.SetY, turn = angle => parts.Tilt.LocalAngles = new(0, 0, angle);
        float ground = parts.Unit.AnchoredPosition.Y;
        SceneObject[] news = [parts.Pill, parts.Name.Object, parts.Earnings.Object];

        // The old units and the plus pop in until 0.42 s. At 0.45 s the old units hop, the ring
        // spreads and the beam starts to fall. At 0.7 s the beam has its full length, and the
        // sound, the puff, the shadow and the new unit start together. The ring has faded out at
        // 0.85 s, just when it reaches its largest size.
        var merge = new Clip(1)
            .Pop(parts.First.Place, 1.12f, 0, 0.25f).Pop(parts.Second.Place, 1.12f, 0.08f, 0.33f).Pop(parts.Plus.Object, 1.2f, 0.2f, 0.42f)
            .Hop(first, oldY, 18, hop, landing - 0.05f).Hop(second, oldY, 18, hop, landing - 0.05f)
            .Move(parts.Ring.Object.SetScale, 0.3f, 1.5f, hop, hop + 0.4f, Eases.OutCubic)
            .Move(ring, 0, 1, hop - 0.01f, hop).Move(ring, 1, 0, hop + 0.15f, hop + 0.4f)
            .Move(fall, 0, 1, hop, landing, Eases.InQuad).Move(light, 0, 0.9f, hop, landing).Move(light, 0.9f, 0, landing, 1)
            .Move(parts.Shadow.SetAlpha, 0, 1, landing, start).Pop(parts.Unit, 1.12f, landing, 1)
            .At(0, () => build.Active = false).At(start, () => build.Active = true)
            .At(landing, explosion.Play).At(landing, parts.Puff);
        // Keeps the pill, the name and the earnings hidden during the merge, also when Reset plays
        // it again after Complete has shown them.
        foreach (var piece in news) merge.Hold(piece.SetScale, 0);
        foreach (var sparkle in parts.Sparkles) merge.Hold(sparkle.Object.SetScale, 0);

        // This clip can interrupt the merge animation. So it first gives the light and the unit's size their final values.
        var complete = new Clip(0.6f).Hold(light, 0).Hold(parts.Unit.SetScale, 1);
        foreach (var confetti in parts.Confetti) complete.At(0, () => confetti.Emit(12)).At(0, confetti.Play);
        for (int i = 0; i < news.Length; i++) complete.Pop(news[i], 1.15f, i * 0.1f, i * 0.1f + 0.3f);
        // The fourth sparkle runs from 0.24 to 0.59 s and just fits into the clip of 0.6 s. A
        // fifth would need a longer clip.
        for (int i = 0; i < parts.Sparkles.Length; i++) complete.Pop(parts.Sparkles[i].Object, 1.3f, i * 0.08f, i * 0.08f + 0.35f);
        animator.With(
            new State("Merge", merge).On("Complete", "Complete").On("Reset", "Merge"),
            new State("Complete", complete).On("Reset", "Merge"));

        var wheelie = new Clip(0.8f).Move(turn, 0, 16, 0, 0.25f, Eases.OutCubic).Move(turn, 16, 0, 0.5f, 0.8f, Eases.InQuad);
        // This second set of states reacts to the same Complete. Its clips change the height of
        // Unit and the angle of Tilt, while the clips above change the scale of Unit, so the two
        // sets don't disturb each other. Celebrate has no length of its own: the number in
        // Celebration, 0, 1 or 2, leads on to a celebration, which then returns to Still. A
        // further celebration needs its own number, state and way back.
        animator.With(
            new State("Still", new Clip(0)).On("Complete", "Celebrate"),
            new RandomAnimationBehaviour { ParameterName = "Celebration" }.On(new State("Celebrate", new Clip(0)), animator)
                .When("Celebration", 0, "Hop").When("Celebration", 1, "Wheelie").When("Celebration", 2, "Wiggle"),
            new State("Hop", new Clip(0.7f).Hop(lift, ground, 60, 0, 0.4f).Hop(lift, ground, 24, 0.4f, 0.7f)).After("Still"),
            new State("Wheelie", wheelie).After("Still"),
            new State("Wiggle", new Clip(0.6f).Swing(turn, 4)).After("Still"));
    }
}
