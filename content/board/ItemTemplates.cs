namespace Content;

/// <summary>The sign that shows the level of a unit.</summary>
public sealed record LevelSign(SceneObject Object, Label Number);

/// <summary>
/// The usual contents of a slot: units, boxes, and the animation of two units that merge. Some events have units of their own.
/// </summary>
public static class ItemTemplates
{
    public const float UnitSize = 158, UnitHeight = -7.5f;

    /// <summary>The distance from the ground below a unit to the centre of its picture, as a fraction of the picture's height.</summary>
    const float CentreAboveGround = 56 / 256f;

    const float Ground = -42;

    /// <summary>
    /// The point of a unit's picture on which the unit stands, as a pivot. A unit that is scaled around it stays on the ground.
    /// </summary>
    public static readonly System.Numerics.Vector2 Foot = new(0.5f, 0.5f - CentreAboveGround);

    public static readonly Template<SlotUnitController> Unit = new(static () => BuildUnit(static parts => new SlotUnitController { Parts = parts }));

    /// <summary>Returns a unit that is shown as an animated figure and can earn in its slot.</summary>
    /// <param name="controller">Creates the unit's component from the parts of the unit, the parent of its figure, and the component that
    /// shows what a lap has paid.</param>
    /// <param name="gauge">An object that shows the progress of the current lap. It is drawn behind the unit. Null for none.</param>
    /// <param name="scale">The scale of the canvas on which the figure is drawn.</param>
    /// <param name="payout">The height above the centre of the slot at which coins fly up when a lap is paid.</param>
    /// <param name="ground">The height of the ground under the unit, measured from the centre of the slot; negative below it.</param>
    /// <param name="sign">A sign in front of the unit that shows its level, and possibly the progress of the lap. If this is null, a
    /// pill-shaped label shows the level.</param>
    public static T BuildFigure<T>(
        Func<UnitParts, SceneObject, FinishLine, T> controller, SceneObject? gauge, float scale, float payout,
        float ground = Ground, LevelSign? sign = null)
        where T : AFigureSlotUnitController
    {
        var coins = Ui.Coins("Payout", Rect.Centre(80, 0, 0, payout));
        (coins.Size, coins.Speed) = ((12, 20), (120, 260));
        var display = coins.Object.Add(new FinishLine { ParticleSystem = coins, ParticleEmitCount = 5, AmountRise = 14 });
        var unit = BuildUnit(parts =>
        {
            var figure = new SceneObject("Figure", Rect.Centre(0, 0)) { LocalScale = new(scale) };
            parts.Image.Object.Add(figure);
            parts.Image.Enabled = parts.Shadow.Enabled = false;
            return controller(parts, figure, display);
        }, gauge, sway: static (_, _) => { }, 256 * scale, ground, sign); // no swaying, because the figure has animations of its own
        unit.Object.Add(display);
        return unit;
    }

    /// <param name="beneath">An object that is drawn behind the unit, but in front of the unit's shadow; null for none.</param>
    /// <param name="sway">Animates the unit while it rests. Gets an object that contains the unit's image and whose origin is at the unit's
    /// foot, and a number that swings between -1 and 1. If this is null, the unit seems to breathe.</param>
    /// <param name="size">The width and height of the canvas on which the unit is drawn.</param>
    /// <param name="ground">The height of the ground under the unit, measured from the centre of the slot; negative below it.</param>
    /// <param name="sign">A sign that shows the level of the unit. If this is null, a pill-shaped label shows the level.</param>
    public static T BuildUnit<T>(
        Func<UnitParts, T> controller, SceneObject? beneath = null, Action<SceneObject, float>? sway = null, float size = UnitSize,
        float ground = Ground, LevelSign? sign = null)
        where T : SlotUnitController
    {
        var greyPill = Ui.Decoration("Out", default, Sprites.LevelPillOut);
        var flag = Ui.Decoration("Flag", Rect.Centre(34.6f, 34.6f, 47.3f, 114.7f), Sprites.Finish).Object;
        flag.Add(Motion.Play(new Clip(0.25f).Pop(flag, 1.2f, 0, 0.25f)));
        greyPill.Object.Add(flag);
        var goldPillAlpha = new CanvasGroup { Alpha = 0 };
        var goldPill = Ui.Decoration("New", default, Sprites.LevelPillNew);
        goldPill.Object.Add(goldPillAlpha);
        var content = new SceneObject("Life", Rect.Centre(0, 0)) { Ui.UnitShadow(Rect.Centre(132, 15, 0, ground)).Assign(out var shadow) };
        if (beneath != null) content.Add(beneath);
        content.Add(new SceneObject("Foot", Rect.Centre(0, 0, 0, ground))
        {
            new SceneObject("Body", Rect.Centre(0, 0, 0, size * CentreAboveGround))
            {
                Ui.Decoration("Ghost", Rect.Centre(size, size).WithPivot(Foot), Sprite.Empty).Assign(out var ghost),
                Ui.Decoration("Picture", Rect.Centre(size, size), Sprite.Empty).Assign(out var image),
            },
        }.Assign(out var foot));
        sign ??= new(Ui.LevelPill(Rect.Centre(46, 38, 0, -62), out var number, greyPill, goldPill), number);
        var pill = sign.Object;
        content.Add(pill);
        var dragPivot = new SceneObject("Hold", Rect.Centre(0, 0));
        image.Object.Add(dragPivot);
        ghost.Object.Active = false;
        pill.Add(Motion.Play(new Clip(0.25f).Pop(pill, 1.15f, 0, 0.25f)));

        Action<float> grow = content.SetScale;
        sway ??= static (foot, wave) => foot.LocalScale = new(1, 1 + 0.007f * wave, 1);
        float start = Chance.Range(0f, 1f);
        var rest = new Clip(2.4f, loop: true).Hold(grow, 1).Move(time => sway(foot, MathF.Sin(MathF.Tau * (start + time))), 0, 1);
        var animator = new Animator("ShowUp", "ShowUpDelayed").With(
            new State("Rest", rest).On("ShowUp", "ShowUp").On("ShowUpDelayed", "Wait"),
            new State("Wait", new Clip(0.45f).Hold(grow, 0)).After("ShowUp"),
            new State("ShowUp", new Clip(0.3f).Pop(grow, 1.12f, 0, 0.3f)).After("Rest"));
        var unit = new SceneObject("Unit", Rect.Centre(0, 0)) { content, animator }
            .Add(controller(new(image, ghost, shadow, dragPivot, greyPill.Object, sign.Number, animator)));
        unit.TintWhenEarning = Color.White; // while a unit is on the road, its copy in the slot looks pale instead of grey
        unit.Object.Add(new FadingLevelText { CanvasGroup = goldPillAlpha, Unit = unit });
        return unit;
    }

    public static readonly Template<UnitBoxController> Box = new(() => Build(parts => new UnitBoxController { Parts = parts }));

    public static readonly Template<RateBoxController> RateBox = new(() => Build(parts => new RateBoxController { Parts = parts }));

    /// <summary>A box that contains a bonus and shows the seconds until it disappears.</summary>
    public static readonly Template<BoostBoxController> BoostBox = new(() =>
    {
        var seconds = new TextStyle(20.8f) { Effect = TextEffect.Plain };
        var clock = new SceneObject("TimeLeft", Rect.Centre(53.3f, 53.3f, 52, 51))
        {
            Ui.Decoration("Disc", Rect.Fill(), Sprites.CountdownDisc).Assign(out var disc),
            Ui.Decoration("Ring", Rect.Fill(), Sprites.CountdownRing).Assign(out var ring),
            Ui.Text("Seconds", Rect.Centre(0, 0), seconds).Assign(out var number),
        };
        disc.Color = Colors.Ink;
        (ring.Kind, ring.From, ring.Color) = (ImageKind.Radial, Side.Top, Colors.Coins);
        return Build(parts => new BoostBoxController { Parts = parts, ExpirationFill = ring, CountdownNumber = number }, clock);
    });

    public static readonly Template<PromoCodeBoxController> PromoCodeBox = new(() =>
    {
        // PromoCodeBoxController animates the scale of this parent. It cannot animate the badge itself, because the badge has an animation
        // of its own that sets its scale.
        var alert = new SceneObject("Alert", Rect.Centre(0, 0, 44, 52)) { Ui.Badge(0, 0, 40.7f, TextStyles.Badge, out var mark) };
        mark.Text = "!";
        return Build(parts => new PromoCodeBoxController { Parts = parts, AlertIcon = alert }, alert);
    });

    /// <param name="sign">An object that is shown on the box and fades out together with the box; null for none.</param>
    static T Build<T>(Func<BoxParts, T> controller, SceneObject? sign = null) where T : ASlotItemController, IBoxController
    {
        var content = new SceneObject("Life", Rect.Centre(0, 0))
        {
            Ui.Decoration("Box", Rect.Centre(120, 120, 0, 6), Sprite.Empty).Assign(out var box),
            Ui.Decoration("Lid", Rect.Centre(120, 120, 0, 6), Sprite.Empty).Assign(out var lid),
        };
        var signAlpha = new CanvasGroup();
        if (sign != null)
        {
            content.Add(sign);
            sign.Add(signAlpha);
        }
        var shadow = Ui.Decoration("Shadow", Rect.Centre(102, 18, 0, -52), Sprites.BoxShadow);
        var (animator, group) = (new Animator("Open", "OpenImmediately"), new CanvasGroup());
        var item = new SceneObject("Box", Rect.Centre(0, 0)) { shadow, content, Ui.Puffs(Rect.Centre(116, 0, 0, -46), out var puff), animator, group }
            .Add(controller(new(animator, box, lid, group)));

        // The height of the box's lower edge, which stays on the ground while the box is squashed.
        const float foot = -54;
        Action<float> width = x => content.LocalScale = content.LocalScale with { X = x };
        Action<float> height = y => content.LocalScale = content.LocalScale with { Y = y };
        Action<float> lift = y =>
        {
            content.AnchoredPosition = new(0, y + foot * (1 - content.LocalScale.Y), 0);
            shadow.Object.SetScale(1 - y / 400);
        };
        Action<float> turn = angle => content.LocalAngles = new(0, 0, angle);
        Action<float> lidTurn = angle => lid.Object.LocalAngles = new(0, 0, angle);
        Action<float> lidX = x => lid.Object.AnchoredPosition = lid.Object.AnchoredPosition with { X = x };
        Action<float> lidY = y => lid.Object.AnchoredPosition = lid.Object.AnchoredPosition with { Y = y };
        Action<float> boxAlpha = alpha =>
        {
            box.SetAlpha(alpha);
            signAlpha.Alpha = alpha;
        };
        Action<float> shadowAlpha = shadow.SetAlpha, boxSize = box.Object.SetScale, lidAlpha = lid.SetAlpha;

        Clip Standing(float seconds, bool loop = false) => new Clip(seconds, loop)
            .Hold(turn, 0).Hold(lidTurn, 0).Hold(lidX, 0).Hold(lidY, 6).Hold(lidAlpha, 1).Hold(boxSize, 1).Hold(boxAlpha, 1);
        var fall = Standing(0.55f).Move(width, 0.4f, 1, 0, 0.1f).Move(height, 0.4f, 1, 0, 0.1f)
            .Move(width, 1, 1.18f, 0.25f, 0.32f).Move(width, 1.18f, 0.94f, 0.32f, 0.43f).Move(width, 0.94f, 1, 0.43f)
            .Move(height, 1, 0.82f, 0.25f, 0.32f).Move(height, 0.82f, 1.08f, 0.32f, 0.43f).Move(height, 1.08f, 1, 0.43f)
            .Move(lift, 120, 0, 0, 0.25f, Eases.InQuad).Move(shadowAlpha, 0, 1, 0, 0.25f)
            .At(0.25f, item.PlayArrivalSound).At(0.25f, puff);
        var wait = Standing(3, loop: true).Hold(width, 1).Hold(height, 1).Hold(shadowAlpha, 1)
            .Move(lift, 0, 14, 2.6f, 2.78f, Eases.OutQuad).Move(lift, 14, 0, 2.78f, 2.96f, Eases.InQuad);
        var shake = Standing(0.4f).Hold(width, 1).Hold(height, 1).Hold(lift, 0).Shake(turn, 0.4f).At(0, item.PlayWindupSound);
        var open = new Clip(0.5f).Hold(turn, 0).Hold(width, 1).Hold(height, 1).Hold(lift, 0)
            .Move(lidX, 0, 90).Move(lidTurn, 0, -220)
            .Move(lidY, 6, 96, 0, 0.28f, Eases.OutQuad).Move(lidY, 96, 40, 0.28f, ease: Eases.InQuad)
            .Move(lidAlpha, 1, 0, 0.3f).Move(boxSize, 1, 0.3f, 0, 0.2f, Eases.InQuad).Move(boxAlpha, 1, 0, 0.1f, 0.2f)
            .Move(shadowAlpha, 1, 0, 0, 0.3f).At(0, item.PlayOpenSound).At(0.5f, item.Despawn);
        animator.With(
            new State("Fall", fall).On("Open", "Shake").On("OpenImmediately", "Open").After("Wait"),
            new State("Wait", wait).On("Open", "Shake").On("OpenImmediately", "Open"),
            new State("Shake", shake).After("Open"),
            new State("Open", open));
        return item;
    }

    public static readonly Template<SlotUnitMergeAnim> Merge = new(() =>
    {
        var ring = Ui.Decoration("Ring", Rect.Centre(170, 170), Sprites.Ring);
        var flash = Ui.Decoration("Flash", Rect.Centre(174, 174), Sprites.SlotFlash);
        var first = Ui.Decoration("First", Rect.Centre(UnitSize, UnitSize, 0, UnitHeight), Sprite.Empty);
        var second = Ui.Decoration("Second", Rect.Centre(UnitSize, UnitSize, 0, UnitHeight), Sprite.Empty);
        var stars = new Particles
        {
            Sprite = Sprites.StarParticle,
            StartColor = Colors.Coins,
            Size = (14, 30),
            Speed = (160, 380),
            Gravity = 500,
        };
        var animator = new Animator();
        var merge = new SceneObject("Merge", Rect.Centre(0, 0))
        {
            ring,
            first,
            second,
            flash,
            new SceneObject("Stars", Rect.Centre(90, 60)) { stars },
            animator,
        }.Add(new SlotUnitMergeAnim { Unit1 = first, Unit2 = second });

        const float meet = 0.2f, stand = 0.55f;
        Action<float> secondSize = second.Object.SetScale;
        animator.With(new State("Merge", new Clip(1.1f)
            .Move(first.Object.SetX, -30, 0, 0, meet, Eases.InCubic).Move(second.Object.SetX, 30, 0, 0, meet, Eases.InCubic)
            .At(0, () => first.Object.Active = true).At(meet, () => first.Object.Active = false)
            .At(meet, merge.ShowNewUnitSprite).At(meet, () => stars.Emit(12))
            .Move(flash.SetAlpha, 0, 0.9f, meet - 0.02f, meet).Move(flash.SetAlpha, 0.9f, 0, meet + 0.05f, meet + 0.15f)
            .Move(ring.Object.SetScale, 0.4f, 1.35f, meet, 0.6f, Eases.OutCubic).Move(ring.SetAlpha, 0, 1, meet - 0.01f, meet)
            .Move(ring.SetAlpha, 1, 0, meet + 0.1f, 0.6f)
            .Hold(secondSize, 1).Move(secondSize, 0.6f, 1.2f, meet, 0.38f, Eases.OutQuad)
            .Move(secondSize, 1.2f, 1, 0.38f, stand, Eases.InOutQuad)
            .At(stand, merge.ShowNewUnitInstance).At(stand, () => second.Object.Active = false)
            .At(1.1f, merge.Finish)));
        return merge;
    });
}
