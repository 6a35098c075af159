using System.Numerics;

namespace Content;

/// <summary>The road on which the football players run, and the goal at which they shoot.</summary>
static class Track
{
    /// <summary>The radius of the ball in its picture. Balls that fly into the goal are shown in this size.</summary>
    const float BallRadius = 11;

    public static readonly Template<EarningAreaPuppets> Area = new(static () =>
    {
        // The place where the football players shoot moves with the finish line. If the line were lower on the screen, a sign would hide
        // the players when they shoot. At the bottom, the path is lower than in other worlds, because the slots would hide the players' heads.
        var root = RoadTemplates.BuildRoad(finishLineHeight: 92, out var parts, bottom: -380);
        root.Add(Goal(out var payout));
        return root.Add(new EarningAreaPuppets
        {
            DoubleSpeed = parts.Turbo,
            EarningsMultiplier = parts.Earnings,
            FinishLine = payout,
            TrackSpline = parts.Track,
            InteractableZones = parts.Zones,
        });
    });

    /// <summary>
    /// Returns the football goal. It is drawn in front of the sign above the road. A ball in the goal is drawn in front of the net, but
    /// behind the goal's frame.
    /// </summary>
    static SceneObject Goal(out FinishLine payout)
    {
        const float seconds = 0.3f;
        SceneObject net = Part("Net", "goal-net"), frame = Part("Frame", "goal-frame");
        Action<float> width = x => net.LocalScale = frame.LocalScale = net.LocalScale with { X = x };
        Action<float> height = y => net.LocalScale = frame.LocalScale = net.LocalScale with { Y = y };
        var impact = new Clip(seconds)
            .Move(width, 1, 1.06f, 0, 0.25f * seconds).Move(width, 1.06f, 0.98f, 0.25f * seconds, 0.6f * seconds).Move(width, 0.98f, 1, 0.6f * seconds)
            .Move(height, 1, 0.93f, 0, 0.25f * seconds).Move(height, 0.93f, 1.03f, 0.25f * seconds, 0.6f * seconds).Move(height, 1.03f, 1, 0.6f * seconds);
        var animator = new Animator(GoalShootingController.Impact).With(
            new State("Rest", new Clip(0)).On(GoalShootingController.Impact, "Hit"),
            new State("Hit", impact).On(GoalShootingController.Impact, "Hit").After("Rest"));
        var coins = Ui.Coins("Payout", Rect.FromTopLeft(552, 92, 0, 0));
        (coins.Size, coins.Speed) = ((12, 20), (120, 300));
        // The amounts rise inside the goal and disappear behind its bar, so that they never cover the currency counters.
        var amounts = new SceneObject("Amounts", Rect.FromTopLeft(494, 113, 116, 90).WithPivot(new(0.5f, 0.2f))) { new ClipArea() };
        var pool = new SpawnPool();
        var balls = new SceneObject("Balls", Rect.FromTopLeft(0, 0, 0, 0)).Add(new GoalShootingController
        {
            Goal = new(new Box(At(605, 196), At(499, 196), At(605, 113), At(499, 113), At(597, 177), At(507, 177), At(591, 123), At(513, 123))),
            GoalGraphicTransforms = [net, frame],
            GoalAnimator = animator,
            PunchPositionStrength = 7,
            PunchPositionAngle = new MinMaxPair(30, 90),
            Pool = pool,
            ShotOnGoalTemplate = Shot,
        });
        return new("Goal", Ui.ReferenceScreen(Anchor.Top))
        {
            Ui.RaisedCanvas,
            animator,
            net,
            balls,
            frame,
            new SceneObject("Home", active: false) { pool },
            coins.Object.Add(new FinishLine { ParticleSystem = coins, CurrencyAddDisplayParent = amounts, AmountRise = 45 }).Assign(out payout),
            amounts,
        };

        static SceneObject Part(string name, string picture) =>
            Ui.Decoration(name, Rect.FromTopLeft(489, 99, 126, 104).WithPivot(new(0.5f, 7 / 104f)), CupDay.Art[picture]).Object;

        static Vector2 At(float x, float y) => new(x, -y);
    }

    static readonly Template<ShotOnGoal> Shot = new(static () =>
    {
        var shadow = Ui.Decoration("Shadow", Rect.Centre(28, 12, 0, -BallRadius), CupDay.Art["ball-shadow"]).Object;
        var height = new SceneObject("Height", Rect.Centre(0, 0)) { Ball(Rect.Centre(0, 0), BallRadius) };
        shadow.Add(new BallShadowController { Ball = height, MaxBallHeight = 120 });
        var fade = new CanvasGroup();
        var shot = new SceneObject("Shot", Rect.Centre(0, 0)) { fade, shadow, height };
        return shot.Add(new ShotOnGoal { BallCanvasGroup = fade, BallRootTransform = shot, BallOffsetTransform = height });
    });

    public static readonly Template<UnitOnTrack> Runner = new(static () =>
    {
        const float scale = 0.45f, soles = -14;
        var view = PlayerViews.Build(out _, out var animator);
        var ball = Ball(Rect.FromTopLeft(186, 160, 0, 0), 24);
        animator.With(
            new State("WithoutBall", new Clip(0)).OnEnter(() => ball.Active = false).While(PuppetOnTrack.HasBall, "WithBall"),
            new State("WithBall", new Clip(0)).OnEnter(() => ball.Active = true).Unless(PuppetOnTrack.HasBall, "WithoutBall"));
        var player = new SceneObject("Player", Rect.Centre(PlayerViews.Canvas, PlayerViews.Canvas)) { view, ball };
        var body = new SceneObject("Body", Rect.Centre(0, 0))
        {
            new SceneObject("Touch", Rect.Centre(64, 90, 0, soles + 42)) { new PointerArea() },
            new SceneObject("Size", Rect.Centre(0, 0, 0, soles + scale * (PlayerViews.Ground - PlayerViews.Canvas / 2))) { player }.Assign(out var size),
        };
        size.SetScale(scale);
        var shadow = Ui.Decoration("Shadow", Rect.Centre(64, 9, 0, soles), Sprites.UnitShadow).Object;
        var runner = RoadTemplates.BuildRunner(body, out _, out var trail, out var smoke, shadow, tail: soles);
        return runner.Add(new PuppetOnTrack
        {
            TurboTrail = trail,
            StartBoostParticles = smoke,
            PuppetAnimator = animator,
            PuppetView = view,
            PuppetTransform = player,
            BallTransform = ball,
        });
    });

    /// <summary>Returns a ball that rolls when it moves.</summary>
    static SceneObject Ball(Rect rect, float radius)
    {
        var sprite = CupDay.Art["ball"];
        return Ui.Decoration("Ball", rect with { Size = sprite.Size * radius / BallRadius }, sprite).Object.Add(new BallRotator { Radius = radius }).Object;
    }
}
