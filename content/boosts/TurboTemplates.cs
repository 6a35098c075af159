/*
 * Builds the turbo button of the main screen and the gauge of the turbo window. Both put their
 * images, texts and effects together first and then hand them to components that show, hide or
 * turn them while the game runs. Burning supplies the nitro flame for both, and Ring supplies the
 * three radial images of the gauge, which therefore lie exactly on top of each other.
 */
namespace Content;

public static class TurboTemplates
{
    /// <summary>
    /// Returns the button that opens the turbo window. While turbo is on, sparks fly behind the button, and the button shows how long turbo
    /// will last. While nitro is active, the button shows how long nitro will last instead.
    /// </summary>
    public static SceneObject Entry()
    {
        var button = Ui.MainButton("Turbo", 11, 1155, Buttons.Turbo, Sprites.Turbo, 69.1f, out var caption, "turbo");
        // The time takes the caption's rectangle and parent, so both are in the same place. The
        // state lists of SpeedUpButton below keep them apart: the caption is listed only for the
        // state in which nothing runs.
        var time = Ui.Text("Time", caption.Object.Rect, TextStyles.MainCaption);
        caption.Object.Parent!.Add(time);
        var flame = Burning(74.3f, -20.1f, 33, 54.2f);
        button.Object.Add(flame);
        var glow = Ui.Decoration("Glow", Rect.FromTopLeft(-26, 1118, 180, 176), Sprites.Glow);
        glow.Color = Colors.ButtonLight;
        var sparks = new Particles
        {
            Sprite = Sprites.Spark,
            StartColor = Colors.Spark,
            Rate = 10,
            Size = (8, 16),
            Speed = (60, 160),
            Direction = (50, 130),
            Gravity = -60,
            Life = (0.4f, 0.8f),
        };
        // The glow and the sparks come before the button, because later children are drawn in
        // front. The time is listed for turbo and for nitro, as one text serves both; the flame is
        // listed for nitro only.
        return new SceneObject("TurboEntry", Ui.ReferenceScreen(Anchor.Centre))
        {
            new HideUntilUnitDiscovered { FeatureID = FeatureIDs.SpeedUp, UnlockMode = UnlockType.UnlockByMainGameMode },
            glow,
            new SceneObject("Sparks", Rect.FromTopLeft(16, 1150, 96, 40)) { sparks },
            button,
            new ShowSceneObjectDuringSpeedUp { Target = glow.Object },
            new ShowParticleSystemDuringSpeedUp { ParticleSystem = sparks },
            new SpeedUpTimerDisplay { TimeText = time, ColorNitro = Colors.Spark, DisplayFormat = TimerDisplayFormat.Digital }.Assign(out var left),
            new SpeedUpButton
            {
                Button = button,
                TimeLeft = left,
                RunningStateObjects = [time.Object],
                RunningNitroStateObjects = [time.Object, flame],
                NotRunningStateObjects = [caption.Object],
            },
        };
    }

    /// <summary>The gauge in the turbo window, which shows how much time is left for turbo and nitro.</summary>
    public static readonly Template<SpeedUpDisplay> Gauge = new(() =>
    {
        // The ends of the scale as fractions of a full circle, counted from the bottom, and the
        // needle's largest angle to either side of upright. They describe the same arc: (0.833 -
        // 0.166) * 360 is about 240 degrees, and so is the way from 120 to -120. If one changes,
        // the others must follow, or the needle and the fill will disagree.
        const float empty = 0.166f, full = 0.833f, reach = 120;
        var time = Ui.Text("Time", Ui.OnBaseline(TextStyles.UnitName, 360, 560), TextStyles.UnitName);
        var nitroTime = Ui.Text("NitroTime", Ui.OnBaseline(TextStyles.Row, 598, 694), TextStyles.Row);
        nitroTime.Color = Colors.Spark;
        var flame = Burning(531.5f, 617, 38.5f, 60);
        // Has the same sprite and direction as the fill and is added after it, so that the moving
        // fire pattern appears on top of the filled part.
        var shine = Ring("Shine", Sprites.TurboGaugeFill, clockwise: true);
        shine.Color = Colors.White.Faded(0.2f);
        shine.Object.Add(new AlphaMaskBasic { Mask = FireSheet.Picture, OffsetYSpeed = 0.4f, BlendModeAdd = true });
        var light = Ui.Decoration("Light", Rect.FromTopLeft(506, 540, 160, 160), Sprites.Glow);
        light.Color = Colors.Cold.Faded(0.7f);
        // Rest reacts only to Active, so the flame grows to 1 in Burn before Nitro can enlarge it
        // to 1.5. When Nitro ends, the flame goes back to Rest at size 0, and grows again from
        // there if Active is still set.
        var bottle = new Animator("Active", "Nitro").With(
            new State("Rest", new Clip(0.1f).Hold(SetFlame, 0)).While("Active", "Burn"),
            new State("Burn", new Clip(0.2f).Move(SetFlame, 0, 1, ease: Eases.OutBack)).Unless("Active", "Rest").While("Nitro", "Nitro"),
            new State("Nitro", new Clip(0.3f).Move(SetFlame, 1, 1.5f, ease: Eases.OutBack)).Unless("Nitro", "Rest"));
        // The needle turns around its pivot, 23 above its lower edge: x = 337 + 46 / 2 = 360, y =
        // 322 + 151 - 23 = 450. This is also the centre of the rings, 159 + 201 and 249 + 201. The
        // nitro ring fills in the opposite direction to the turbo ring.
        return new SceneObject("Gauge", Rect.Fill())
        {
            Ui.Decoration("Dial", Rect.FromTopLeft(159, 249, 402, 414), Sprites.TurboGauge),
            Ring("Nitro", Sprites.TurboGaugeNitro, clockwise: false).Assign(out var nitro),
            Ring("Fill", Sprites.TurboGaugeFill, clockwise: true).Assign(out var fill),
            shine,
            Ui.Decoration("Needle", Rect.FromTopLeft(337, 322, 46, 151).WithPivot(new(0.5f, 23 / 151f)), Sprites.TurboGaugeNeedle).Assign(out var needle),
            time,
            light,
            Ui.Decoration("Bottle", Rect.FromTopLeft(546, 566, 104, 104), Sprites.Nitro),
            flame,
            nitroTime,
            bottle,
            new NitroDisplayController { NitroFillImage = nitro, RangeMin = empty, RangeMax = full }.Assign(out var nitroPart),
        }.Add(new SpeedUpDisplay
        {
            TimeRemainingDisplay = time,
            NitroTimeRemainingDisplay = nitroTime,
            TimeRemainingBar = fill,
            TimeRemainingLight = shine,
            BottleAnimator = bottle,
            NitroDisplay = nitroPart,
            Arrow = needle.Object,
            RangeMin = empty,
            RangeMax = full,
            ArrowRotationMin = reach,
            ArrowRotationMax = -reach,
        });

        void SetFlame(float size) => flame.SetScale(size);
    });

    static Image Ring(string name, Sprite sprite, bool clockwise)
    {
        var ring = Ui.Decoration(name, Rect.FromTopLeft(159, 249, 402, 402), sprite);
        (ring.Kind, ring.From, ring.Clockwise) = (ImageKind.Radial, Side.Bottom, clockwise);
        return ring;
    }

    /// <summary>Returns an animated flame. Its foot is at the bottom of the given rectangle.</summary>
    static SceneObject Burning(float x, float y, float width, float height)
    {
        const float room = 1 / 9f; // extra space in which the flame can move, as a fraction of the flame's size
        // Half of the extra width goes to each side and all of the extra height to the top, so the
        // foot stays where the caller put it. With y = 617 and height = 60, the top moves up to
        // about 610.3 and the height becomes about 66.7, which leaves the lower edge at 677.
        var rect = Rect.FromTopLeft(x - room / 2 * width, y - room * height, (1 + room) * width, (1 + room) * height);
        // The pivot at the bottom keeps the foot in place when the gauge scales the flame.
        var flame = Ui.Decoration("Flame", rect.WithPivot(Anchor.Bottom), Sprites.Flame).Object;
        flame.Add(new FireSpriteSheet());
        return flame;
    }
}
