/*
 * Builds the lucky wheel window: a wheel, a pill with the free spins, two buttons for spinning, a
 * hint and confetti. Segment and Stick are templates that the controller receives along with their
 * parents, so the wheel itself starts out empty. Wheel returns the parts that move through out
 * parameters, and the controller gets them as the spinner, the pointer and the two parents.
 * Arrives gives the wheel, the pill and the buttons their entrance, each with a slide of its own
 * kind.
 */
namespace Content;

/// <summary>
/// The window with the wheel of prizes. It has no frame. The wheel, the number of free spins and the buttons appear one after another.
/// </summary>
public static class WheelWindow
{
    /// <summary>
    /// Width is the diameter of the turning disc and of each segment, which must agree so that they
    /// share a centre. SlideSeconds keeps the pill and the buttons at the same pace.
    /// </summary>
    const float Width = 466, SlideSeconds = 0.3f;

    static readonly Template<LuckyWheelSegment> Segment = new(() =>
    {
        // Half of 466 is 233, the centre of the disc. The amount stands 115 above it and the icon
        // 174 above it, so the amount is nearer to the hub.
        const float middle = Width / 2;
        var style = new TextStyle(24);
        // Fills the whole segment, so its centre is that of the wheel. Turning this one object
        // carries the icon, the amount and the light around together, at an unchanged distance
        // from the hub.
        var anchor = new SceneObject("Prize", Rect.Fill())
        {
            Light(out var light),
            light,
            Ui.Decoration("Icon", Rect.Centre(76, 76, 0, 174), Sprite.Empty).Assign(out var icon),
            Ui.Text("Amount", Ui.OnBaseline(style, middle, middle - 115, width: 72), style).Assign(out var amount),
            new RewardDisplay().Assign(out var display),
        };
        icon.Object.Add(new RewardIconDisplay { Icon = icon });
        amount.Object.Add(new RewardAmountDisplay { AmountText = amount });
        return new SceneObject("Segment", Rect.Centre(Width, Width))
        {
            Part("Face", Sprites.WheelSegment).Assign(out var face),
            Part("Glow", Sprites.WheelSegmentGlow).Assign(out var glow),
            anchor,
        }.Add(new LuckyWheelSegment { SegmentImage = face, WinGlowImage = glow, RewardRotationAnchor = anchor, RewardDisplay = display, WinLight = light });

        // Creates the light behind a prize at the same height as its icon, 174 above the centre.
        // The object is inactive at first and becomes the segment's WinLight; the returned display
        // holds its glow, rays and sparks. The caller lists the call before the object, because
        // the call is what assigns it.
        static RewardGlowDisplay Light(out SceneObject light)
        {
            var rays = Ui.Rays(Rect.Centre(230, 230));
            rays.Object.Add(Motion.TurnSlowly(rays.Object));
            var sparks = new Particles { Sprite = Sprites.StarParticle, Size = (10, 22), Speed = (60, 190), Gravity = 0, Rate = 30 };
            sparks.Play();
            light = new("Light", Rect.Centre(0, 0, 0, 174))
            {
                Ui.Decoration("Glow", Rect.Centre(190, 190), Sprites.Glow).Assign(out var glow),
                rays,
                new SceneObject("Sparks", Rect.Centre(70, 70)) { sparks },
            };
            light.Active = false;
            light.Add(Motion.Spring(light));
            return new() { Glow = glow, GlowShines = [rays], Particles = sparks };
        }

        // Creates a picture as large as the whole disc, of which a radial fill shows a slice. A
        // slice of 45 degrees, for example, needs a fill of one eighth. The face and the glow are
        // both made here, so that they are cut in the same way and the glow matches its segment.
        static Image Part(string name, Sprite sprite)
        {
            var part = Ui.Decoration(name, Rect.Fill(), sprite);
            (part.Kind, part.From) = (ImageKind.Radial, Side.Bottom);
            return part;
        }
    });

    /// <summary>
    /// The object has no size and sits at the centre of the wheel, so turning it swings the picture
    /// around the hub. The picture is 238 long and shifted by 118, so it reaches from 1 below the
    /// centre to 237 above it, slightly beyond the disc's radius of 233.
    /// </summary>
    static readonly Template Stick = new(() => new SceneObject("Stick", Rect.Centre(0, 0))
    {
        Ui.Decoration("Picture", Rect.Centre(20, 238, 0, 118), Sprites.WheelStick),
    });

    public static readonly Template<LuckyWheelWindowController> Window = new(() =>
    {
        var close = Ui.CloseButton(Rect.FromTopLeft(628, 114, 72, 74));
        close.Object.Add(new CloseWindowButton());
        close.Object.Add(Motion.Spring(close.Object)); // animates the close button, which reappears after each spin
        var free = Ui.Button("FreeSpin", Rect.Fill(), Buttons.Video, TextStyles.Sign, "wheel.spin", Sprites.Video, 62);
        var paid = Ui.Button("PaidSpin", Rect.Fill(), Buttons.Diamonds, TextStyles.Sign, out var cost, Sprites.Diamond, 56);
        var wheel = Wheel(out var turning, out var segments, out var sticks, out var pointer);
        var pill = FreeSpins(out var count, out var time);
        var hint = Hint();
        var rays = Ui.Rays(Rect.FromTopLeft(-260, -90, 1240, 1240));
        rays.Color = Color.FromRgb(0x8FD8FF, alpha: 0.4f);
        Particles bars = Ui.Confetti(Rect.FromTopLeft(20, 160, 680, 300), Sprites.BarParticle),
            stars = Ui.Confetti(Rect.FromTopLeft(20, 160, 680, 300), Sprites.StarParticle);
        Arrives(pill, new SlideInScale { Duration = SlideSeconds });
        return SharedWindow.Build(
            new LuckyWheelWindowController
            {
                CurrenciesInOverlay = [GameModeCurrencyID.Rare],
                SendScreenViewEvent = true,
                FeatureID = FeatureIDs.LuckyWheel,
                RewardPool = WheelPool.Prizes,
                FallbackSegmentColors = WheelPool.Colors,
                SegmentTemplate = Segment,
                StickTemplate = Stick,
                SegmentParent = segments,
                SticksParent = sticks,
                WheelSpinner = turning,
                WheelHead = pointer,
                BumpCurve = new(new(0.34f, 0), new(0.55f, -20), new(0.58f, 0)),
                RotationsCurves = [Eases.OutCubic, Eases.Out(static t => t * t * t * t)],
                FreeSpinButton = free.Object.Add(new VideoButtonWithErrorMessage { Button = free, LocationID = "luckyWheel" }),
                BuySpin = paid.Object.Add(new PurchaseWithDiamondsButton { PurchaseButton = paid, DiamondCostText = cost }),
                CloseButton = close.Object,
                FreeSpinText = count,
                FreeSpinBadge = Badge(free.Object),
                TimeUntilNextFreeTicket = time,
                SpinHintText = hint,
                Confetti = [bars, stars],
            },
            SharedWindow.Backdrop(Colors.Shade with { A = 0.7f }),
            rays.Object,
            Ui.Sign(Rect.FromTopLeft(160.5f, 96, 399, 107.5f), new(50), "wheel"),
            close.Object,
            wheel,
            pill,
            Spin(free, 54),
            Spin(paid, 364),
            hint,
            bars.Object,
            stars.Object);
    });

    public static readonly Asset<WindowDefinition> Definition = new(() => new()
    {
        ID = WindowID.LuckyWheel,
        Template = Window,
        PreloadSetting = WindowPreloadSetting.LoadAndDestroy,
    });

    /// <summary>
    /// Lets a button that spins the wheel slide in from the side. It must not overshoot, because two buttons nearly touch in the middle.
    /// </summary>
    static SceneObject Spin(Button button, float left)
    {
        var group = new CanvasGroup();
        // The button was created with Rect.Fill, so it takes its size from this place. The left
        // one ends at 54 + 302 = 356 and the right one starts at 364, which leaves 8 between them.
        var sceneObject = new SceneObject(button.Name + "Place", Rect.FromTopLeft(left, 978, 302, 120)) { group, button };
        // OutCubic slows down towards its target without passing it, unlike the OutBack that the
        // wheel uses.
        Arrives(sceneObject, new SlideInHorizontal { CanvasGroup = group, Duration = SlideSeconds, SlideInTween = Eases.OutCubic });
        return sceneObject;
    }

    /// <summary>
    /// Attaches the slide to the part first, then a view that refers to it and starts it. The delay
    /// of 0.1 seconds is the same for each part that arrives this way.
    /// </summary>
    static void Arrives(SceneObject part, SlideIn slide) =>
        part.Add(new AutoSlideInView { SlideIn = part.Add(slide), FirstSlideInDelay = 0.1f });

    /// <summary>Creates the lucky wheel. Its segments and the sticks between them turn, but its rim and its hub do not.</summary>
    static SceneObject Wheel(out SceneObject turning, out SceneObject segments, out SceneObject sticks, out SceneObject pointer)
    {
        // The lamps change every third of a second, so a full cycle of the looping clip lasts two
        // thirds. The bolt is the height of the pointer's pivot as a share of its length.
        const float blink = 1 / 3f, bolt = 0.74f;
        var rim = Ui.Decoration("Rim", Rect.Centre(562, 562), Sprites.WheelRim);
        rim.Object.Add(Motion.Play(new Clip(2 * blink, loop: true)
            .At(0, () => rim.Sprite = Sprites.WheelRim)
            .At(blink, () => rim.Sprite = Sprites.WheelRimBlinking)));
        // Sticks have a parent of their own after that of the segments, so they lie on top of the
        // segments' edges, whatever the order in which both are spawned.
        turning = new("Turning", Rect.Centre(Width, Width))
        {
            new SceneObject("Segments", Rect.Fill()).Assign(out segments),
            new SceneObject("Sticks", Rect.Fill()).Assign(out sticks),
        };
        // Moving the pivot from the middle to the bolt makes the pointer swing about the spot
        // where it is fastened when the wheel bumps it.
        pointer = Ui.Decoration("Pointer", Rect.Centre(76, 104, 0, 245).WithPivot(new(0.5f, bolt)), Sprites.WheelPointer).Object;
        var wheel = new SceneObject("Wheel", Rect.FromTopLeft(79, 279, 562, 562))
        {
            Ui.Decoration("Shadow", Rect.Centre(400, 44, 0, -294), Sprites.WheelShadow),
            rim,
            turning,
            Ui.Decoration("Hub", Rect.Centre(122, 129, 0, -3.5f), Sprites.WheelHub),
            pointer,
        };
        // The animator's bool is true while the wheel is away, the opposite of having slid in,
        // hence Invert. Both names must match those that Growing declares.
        Arrives(wheel, new SlideInAnimator
        {
            Animator = wheel.Add(Growing(wheel)),
            AnimatorStateBool = new("IsOut"),
            AnimatorSkipTrigger = new("Skip"),
            Invert = true,
        });
        return wheel;
    }

    /// <summary>
    /// Creates the animator that shrinks the wheel to 0.7 and lets it grow back. When IsOut becomes
    /// true, In gives way to Leaving; when it becomes false, Leaving or Out gives way to Coming. A
    /// moving clip ends at the scale that the matching resting state holds, so the wheel may stay
    /// in Leaving or Coming once the 0.35 seconds are over. Skip jumps to the resting state at
    /// once.
    /// </summary>
    static Animator Growing(SceneObject wheel)
    {
        const float small = 0.7f, seconds = 0.35f;
        Action<float> setScale = wheel.SetScale;
        return new Animator("IsOut", "Skip").With(
            new State("In", new Clip(0).Hold(setScale, 1)).While("IsOut", "Leaving"),
            new State("Leaving", new Clip(seconds).Move(setScale, 1, small, ease: Eases.InBack)).On("Skip", "Out").Unless("IsOut", "Coming"),
            new State("Out", new Clip(0).Hold(setScale, small)).Unless("IsOut", "Coming"),
            new State("Coming", new Clip(seconds).Move(setScale, small, 1, ease: Eases.OutBack)).On("Skip", "In").While("IsOut", "Leaving"));
    }

    /// <summary>Creates the label that shows how many free spins are left, and when the next one comes.</summary>
    static SceneObject FreeSpins(out Label count, out Label time)
    {
        var style = new TextStyle(28);
        time = Ui.Text("Time", default, style);
        // Hidden at first. The controller holds this label as TimeUntilNextFreeTicket and has to
        // activate it when there is a wait to show.
        time.Object.Active = false;
        return new("FreeSpins", Rect.FromTopLeft(209, 889, 302, 66))
        {
            Ui.Decoration("Pill", Rect.Fill(), Sprites.MessagePill),
            Ui.Decoration("Clock", Rect.FromTopLeft(17, 11, 42, 42), Sprites.Clock),
            new SceneObject("Line", Rect.Fill(48, 0, 0, 0)) { Ui.CentredRow(21), Ui.Text("Count", default, style).Assign(out count), time },
        };
    }

    static NumberAlertHintDisplay Badge(SceneObject button)
    {
        // The group sits on the badge and not on the button, so fading the badge leaves the button
        // as it is.
        var group = new CanvasGroup();
        var badge = Ui.Badge(-12, -12, 46, TextStyles.Badge with { Size = 26.4f }, out var number).Object;
        button.Add(badge);
        badge.Add(group);
        return badge.Add(new NumberAlertHintDisplay { NumberText = number, CanvasGroup = group });
    }

    static SceneObject Hint()
    {
        // The label and DelayedFadeIn share this group, which lets the hint fade in as a whole.
        // Its baseline at 1150 is 52 below the buttons, which end at 978 + 120 = 1098.
        var group = new CanvasGroup();
        var text = Ui.Text("Hint", Ui.OnBaseline(TextStyles.Rate, 360, 1150), TextStyles.Rate, "wheel.hint");
        text.Object.Add(group);
        text.Object.Add(new DelayedFadeIn { TargetCanvasGroup = group });
        return text.Object;
    }
}
