namespace Content;

/// <summary>The clouds and the land that pass by during the air show, faster in turbo.</summary>
static class AirStrips
{
    static readonly Asset<TanksSpeed> Speed = new(() => new(new ReferencedFloat(1)));

    static readonly Asset<ProceduralTextureStripSkin> HillSkin = new(() => new()
    {
        GapSize = new(60, 220),
        Sections =
        [
            Piece("hills-meadow", 1, 1), Piece("hills-cottage", 1, 2), Piece("hills-slope", 2, 1), Piece("hills-windmill", 2, 2),
            Piece("hills-pines", 2, 3), Piece("hills-peak", 3, 3), Piece("hills-pass", 3, 2), Piece("hills-twins", 1, 3),
            Piece("hills-falls", 3, 1), Piece("hills-first", 0, 2), Piece("hills-last", 2, 0),
        ],
    });

    static readonly Asset<ProceduralTextureStripSkin> BankSkin = new(() => new()
    {
        Sections =
        [
            Piece("bank-low", 1, 1), Piece("bank-rise", 1, 2), Piece("bank-fall", 2, 1), Piece("bank-heap", 2, 3),
            Piece("bank-tower", 3, 3), Piece("bank-steps", 3, 2), Piece("bank-dip", 2, 2),
        ],
    });

    static readonly Asset<ProceduralScatterSkin> CloudSkin = new(() => new()
    {
        ClusterChance = 0.35f,
        GapSizeInsideCluster = new(90, 150),
        GapSizeBetweenClusters = new(200, 340),
        SpritesWithChances =
        [
            new(Picture("cloud-small"), new(0.6f, 1)), new(Picture("cloud-long"), new(0.7f, 1), 0.8f), new(Picture("cloud-high"), new(0.6f, 0.8f), 0.5f),
        ],
    });

    static readonly Asset<ProceduralScatterSkin> BalloonSkin = new(() => new()
    {
        ClusterChance = 0.2f,
        GapSizeInsideCluster = new(80, 120),
        GapSizeBetweenClusters = new(420, 900),
        SpritesWithChances =
        [
            new(Picture("balloon-red"), new(0.4f, 0.6f)), new(Picture("balloon-blue"), new(0.4f, 0.6f)), new(Picture("balloon-violet"), new(0.4f, 0.6f)),
            new(Sprites.Kite, new(0.45f, 0.6f), 0.5f), new(Picture("geese"), new(0.5f, 0.7f), 0.8f),
        ],
    });

    /// <summary>
    /// Lets a balloon with a bonus appear every four to eight minutes, and more often if turbo or upgrades make the planes faster.
    /// </summary>
    static readonly Asset<ProceduralScatterSkin> BonusSkin = new(() => new()
    {
        ClusterChance = 0,
        GapSizeBetweenClusters = new(5_000, 9_000),
        SpritesWithChances = [new(Picture("balloon-red"), new(0.7f, 0.7f))],
    });

    static Sprite Picture(string name) => AirShow.Art["strips/" + name];

    /// <param name="left">The height of the hills or clouds at the left edge of the picture, from 1 (low) to 3 (high). 0 means that there
    /// is a gap next to this edge. <paramref name="right"/> is the same for the right edge.</param>
    static ProceduralSectionTexture Piece(string name, int left, int right) => new(Picture(name), left, right);

    static readonly Template<ProceduralStripSection> Drifting = new(static () =>
    {
        var image = Ui.Decoration("Section", ProceduralStripSection.TemplateRect, Sprite.Empty);
        return image.Object.Add(new ProceduralStripSection { Image = image });
    });

    /// <summary>
    /// A balloon that carries a bag of money. A click on it starts a random animation: the balloon bursts, whirls away or falls.
    /// </summary>
    static readonly Template<ProceduralStripSection> Bonus = new(() =>
    {
        const float bagBelow = 40, burst = 0.3f;
        var balloon = Ui.Picture("Balloon", Rect.Fill(), Sprite.Empty);
        var bag = Ui.Picture("Bag", Rect.Centre(46, 46, 0, -bagBelow), Sprites.CoinBag);
        var ring = Ui.Decoration("Ring", Rect.Centre(170, 170), Sprites.Ring);
        var puff = new Particles { Sprite = Sprites.Puff, Size = (30, 60), Speed = (40, 160), Gravity = 0, Life = (0.2f, burst) };
        var coins = Ui.Coins("Coins", Rect.Centre(30, 30));
        var whole = new SceneObject("Whole", Rect.Fill()) { balloon, bag };
        Action<float> size = whole.SetScale, ringSize = ring.Object.SetScale, light = ring.SetAlpha, height = whole.SetY;
        Action<float> turn = angle => whole.LocalAngles = new(0, 0, angle);
        var animator = new Animator(
            ClickableBonus.IsConsumed, ClickableBonus.ExplType, ClickableBonus.WalkOffset, ClickableBonus.WalkSpeedMultiplier);
        Action<float> bob = fraction => height(7 * MathF.Sin(MathF.Tau * (fraction + animator.Value(ClickableBonus.WalkOffset))));
        animator.With(
            new State("Flying", new Clip(4, loop: true).Hold(size, 1).Hold(turn, 0).Hold(light, 0).Move(bob, 0, 1))
                .AtSpeedOf(ClickableBonus.WalkSpeedMultiplier).While(ClickableBonus.IsConsumed, "Hit"),
            new State("Hit", new Clip(0)).When(ClickableBonus.ExplType, 0, "Burst").When(ClickableBonus.ExplType, 1, "Whirl").After("Fall"),
            End("Burst", new Clip(burst).Move(size, 1.2f, 0, 0, burst / 3).Move(ringSize, 0.3f, 1.2f).Move(light, 1, 0)),
            End("Whirl", new Clip(0.8f).Move(turn, 0, 1080).Move(height, 0, 90, ease: Eases.OutQuad).Move(size, 1, 0, ease: Eases.InQuad)),
            End("Fall", new Clip(0.7f).Move(turn, 0, -50).Move(height, 0, -150, ease: Eases.InQuad).Move(size, 1, 0, 0.45f)));

        State End(string name, Clip clip) => new State(name, clip.At(0, () => puff.Emit(8))).Unless(ClickableBonus.IsConsumed, "Flying");
        var button = new Button();
        var group = new CanvasGroup();
        var section = new SceneObject("Bonus", ProceduralStripSection.TemplateRect)
        {
            whole, ring, animator, button, group,
            new SceneObject("Puff", Rect.Centre(30, 30)) { puff }, coins,
        }.Add(new ProceduralStripSection { Image = balloon });
        section.Object.Add(new ClickableBonus
        {
            Button = button,
            Animator = animator,
            CanvasGroup = group,
            Section = section,
            Display = section.Object.Add(new CoinEmitter { ParticleSystem = coins }),
            WalkSpeed = Speed.Value,
            TimeSkipReward = new(1, 2),
            SpeedWhenConsumed = 0.4f,
        });
        return section;
    });

    public static SceneObject Clouds() => Scatter("Clouds", Rect.Top(176), CloudSkin, Drifting, 12);

    /// <summary>Returns the hills, balloons and clouds that pass along the lower edge of the scenery, from back to front.</summary>
    public static SceneObject Land() => new("Land", Rect.Fill())
    {
        Strip("Hills", Band(200, above: 46), HillSkin, 8),
        Scatter("Balloons", Band(50, above: 146), BalloonSkin, Drifting, 20),
        Scatter("Bonus", Band(50, above: 146), BonusSkin, Bonus, 20),
        Strip("Bank", Band(150), BankSkin, 16),
    };

    /// <param name="above">The distance of the rectangle from the lower edge of the scenery.</param>
    static Rect Band(float height, float above = 0) => Rect.Bottom(height) with { Position = new(0, above) };

    static SceneObject Strip(string name, Rect band, ProceduralTextureStripSkin skin, float speed) => new(name, band)
    {
        new ProceduralStripController { Skin = skin, SectionTemplate = Drifting, SpeedSource = new DerivedSpeed(Speed, speed) },
    };

    static SceneObject Scatter(string name, Rect band, ProceduralScatterSkin skin, Template<ProceduralStripSection> section, float speed) => new(name, band)
    {
        new ProceduralScatterController { Skin = skin, SectionTemplate = section, SpeedSource = new DerivedSpeed(Speed, speed) },
    };
}
