/*
 * Builds four panels that do not depend on each other: twinkling stars, a sea of particles, a
 * shoal of fish, and bursts on demand. Each method creates its effect and frames it with Field.Of.
 * Stars and Sea also take a button from Switch, which remembers its state and calls them back with
 * the new one.
 */
namespace Content;

public static class Swarms
{
    public static readonly Asset<Exhibit> Exhibit = new(() => new()
    {
        Number = 7,
        Title = "Stars, sea, shoal, burst",
        Template = new(Build),
        Moves = true,
    });

    static SceneObject Build() => new("Exhibit", Rect.Fill()) { Stars(), Sea(), Fish(), Burst() };

    static SceneObject Stars()
    {
        const int count = 5;
        var row = new SceneObject("Stars", Rect.Fill());
        var stars = new DynamicMaterial[count];
        for (int i = 0; i < count; i++)
        {
            // The integer division gives 2, so the offsets run from -2 to 2 and the stars stand at
            // -212, -116, -20, 76 and 172.
            var star = Ui.Decoration("Star", Rect.Centre(80, 80, (i - count / 2) * 96 - 20), Sprites.RatingStar).Object;
            // Each star gets a material of its own, and the single animation on the row receives
            // them in order from left to right.
            stars[i] = star.Add(new DynamicMaterial());
            row.Add(star);
        }
        row.Add(new StarAnimation { Sprites = stars, StartDelay = 0.3f }.Assign(out var twinkling));
        return Field.Of("Stars", Rect.FromTopLeft(0, 0, 600, 170), row, Switch(Show));

        void Show(bool isOn)
        {
            if (isOn) twinkling.Show();
            else twinkling.Hide();
        }
    }

    static SceneObject Sea()
    {
        // These values are used twice, for the sea at the start and for the transition of the
        // button. Keep them shared, or the sea would not return to the look it began with.
        const float narrow = 0.12f, high = 90;
        var sea = new ParticleSea
        {
            Sprite = Sprites.DotParticle,
            ColorGradient = new([(0, Colors.Diamonds), (1, Colors.White)], [(0, 0.5f), (1, 1)]),
            Size = (5, 14),
            SeaResolution = 26,
            Spacing = 20,
            NoiseScale = narrow,
            HeightScale = high,
            Tilt = 20,
        };
        return Field.Of("Sea", Rect.FromTopLeft(0, 182, 600, 300),
            new SceneObject("Water", Rect.Centre(0, 0, -20, -42)) { sea }, Switch(isOn => sea.TweenPlay(isOn, narrow, high, duration: 1.5f)));
    }

    static SceneObject Fish()
    {
        // The order of the points is the route: clockwise, from the upper left. The shoal receives
        // the objects themselves, which are also visible as faint dots in the water.
        SceneObject[] way = [Point(-80, 70), Point(60, 80), Point(90, 0), Point(50, -70), Point(-70, -60), Point(-95, 10)];
        var water = new SceneObject("Water", Rect.Fill());
        foreach (var point in way) water.Add(point);
        water.Add(SceneryTemplates.Shoal(way, Sprites.Fish, 0, 60, (20, 8, 1), (-30, -10, 0.8f)));
        return Field.Of("Shoal", Rect.FromTopLeft(0, 494, 294, 346), water);

        static SceneObject Point(float x, float y) => Ui.Plain("Point", Rect.Centre(5, 5, x, y), Colors.TextOnCream.Faded(0.4f)).Object;
    }

    /// <summary>Creates a button that fires a burst of stars. Each burst is destroyed when its last star has vanished.</summary>
    static SceneObject Burst()
    {
        var sky = new SceneObject("Sky", Rect.Fill());
        var button = Ui.SquareButton("Fire", Rect.Centre(100, 104, 0, -60), Buttons.Yes, Sprites.StarsFew, 66);
        // Each click creates a separate particle system, so a new burst does not disturb those
        // still in the air. The particles come out all at once, 40 to a burst.
        button.Clicked += () =>
        {
            var burst = new Particles { Sprite = Sprites.StarParticle, StartColors = Colors.Confetti, Speed = (120, 260), Gravity = 300 };
            sky.Add(new SceneObject("Burst", Rect.Centre(0, 0, 0, 50)) { burst, new ParticleSystemAutoDestroy() });
            burst.Emit(40);
        };
        return Field.Of("Burst", Rect.FromTopLeft(306, 494, 294, 346), button.Object, sky);
    }

    /// <summary>
    /// Creates a button that switches something off and on again. Each click passes the new state to <paramref name="turn"/>, beginning
    /// with false.
    /// </summary>
    static SceneObject Switch(Action<bool> turn)
    {
        // Each button captures its own variable. It starts as true, so the effect has to be
        // running when the button is created.
        bool isOn = true;
        var button = Ui.SmallButton("Switch", Rect.At(Anchor.TopRight, -12, -12, 54, 56), Buttons.Neutral, Sprites.Refresh, 30);
        button.Clicked += () => turn(isOn = !isOn);
        return button.Object;
    }
}
