using System.Numerics;

namespace Content;

/// <summary>Where the figure stands, and its bubble with it. Places count as they are drawn.</summary>
readonly record struct TutorPlace(Vector2 Figure, float Scale, Vector2 Bubble, Vector2 BubbleSize, float Tail, float Letters)
{
    static readonly TutorPlace
        BesideBoard = new(new(-10, 560), 0.86f, new(299, 429), new(392, 170), Tail: 33, Letters: 28),
        InWindow = new(new(20, 876), 0.62f, new(239, 907), new(402, 120), Tail: 21, Letters: 26),
        BelowBoard = InWindow with { Figure = new(-60, 856), Bubble = new(212, 922), BubbleSize = new(402, 104) },
        BelowWindow = BelowBoard with { Figure = new(-72, 980), Bubble = new(200, 1046) };

    public static TutorPlace At(TutorScreenPos place) => place switch
    {
        TutorScreenPos.Default or TutorScreenPos.InYourFace or TutorScreenPos.BuyButton => BesideBoard,
        TutorScreenPos.TestIt => BelowBoard, // where the player tries what he was told
        TutorScreenPos.Lower => BelowWindow,
        TutorScreenPos.OpenMysteryBox => InWindow.Higher(500), // above the puzzle pieces
        TutorScreenPos.TopSmall => InWindow.Higher(675), // below the title and the diamonds that a price may ask for
        TutorScreenPos.DontChange => throw new ArgumentOutOfRangeException(nameof(place), place, "This is no place."),
    };

    /// <summary>Beside what stays in the middle of a taller screen, while he counts from the foot of it, above the banner.</summary>
    TutorPlace Higher(float way)
    {
        var up = new Vector2(0, way + (Screen.Height - 1280) / 2 - BannerReservedSpace.Reserved);
        return this with { Figure = Figure - up, Bubble = Bubble - up };
    }
}

/// <summary>The mechanic as he leads through the lessons: he rolls in, strikes poses, and never stands quite still.</summary>
sealed class Tutor
{
    const string Next = "Next", BlinkSpeed = "BlinkSpeed";

    /// <summary>How he follows a step. Each is a state of his animator.</summary>
    enum Way { Away, Comes, Moves, Stays, Goes }

    readonly Robot _robot = new(RobotPose.Idle, 0, 0, 1);
    (RobotPose Old, RobotPose New) _poses = (RobotPose.Idle, RobotPose.Idle);
    (Vector3 Position, float Scale) _from, _to;
    bool _isHere;

    /// <summary>Where he stands or is going to.</summary>
    TutorPlace _place = TutorPlace.At(TutorScreenPos.Default);

    Tutor() => Animator
        .With(FollowSteps())
        .With(StrikePoses())
        .With(MakeGestures())
        .With(Breathe())
        .With(Blink());

    public static readonly Template<Animator> Mechanic = new(static () =>
    {
        var tutor = new Tutor();
        return new SceneObject("Mechanic", Ui.ReferenceScreen(Anchor.Bottom)) { tutor._robot.Object }.Add(tutor.Animator);
    });

    Animator Animator { get; } = new(
        AUnitorTutorialController.TriggerTransition, AUnitorTutorialController.TriggerPoseTransition,
        AUnitorTutorialController.TriggerGesture, AUnitorTutorialController.Active, AUnitorTutorialController.Bounce,
        AUnitorTutorialController.Pose, AUnitorTutorialController.Gesture, AUnitorTutorialController.ScreenPos,
        AUnitorTutorialController.IdleStyle, Next, BlinkSpeed);

    static SoundModel? Sounds => GameMode.Current?.GameModeSkin.SoundModel;

    State[] FollowSteps()
    {
        const string choice = "Choice", here = "Here";
        return
        [
            Rest(new State(nameof(Way.Away), new Clip(0).At(0, PutAway))),
            new State(choice, new Clip(0)).OnEnter(Choose)
                .When(Next, (int)Way.Away, nameof(Way.Away)).When(Next, (int)Way.Comes, nameof(Way.Comes))
                .When(Next, (int)Way.Moves, nameof(Way.Moves)).When(Next, (int)Way.Stays, nameof(Way.Stays))
                .When(Next, (int)Way.Goes, nameof(Way.Goes)),
            Rest(new State(nameof(Way.Comes), Walk(0.35f, Eases.OutCubic).At(0, Whirr).At(0.2f, Speak))).After(here),
            Rest(new State(nameof(Way.Moves), Walk(0.3f, Eases.InOutCubic).At(0, Whirr).At(0.2f, Speak))).After(here),
            Rest(new State(nameof(Way.Stays), new Clip(0.25f).At(0, Speak).Hop(Bounce, 0, 18, 0, 0.25f))).After(here),
            Rest(new State(here, new Clip(0).At(0, TutorAnimSignals.SignalRequestTapToContinue.Dispatch))),
            Rest(new State(nameof(Way.Goes), Walk(0.25f, Eases.InCubic))).After(nameof(Way.Away)),
        ];

        static State Rest(State state) => state.On(AUnitorTutorialController.TriggerTransition, choice);
    }

    void Choose()
    {
        bool wasHere = _isHere;
        _isHere = Animator.Is(AUnitorTutorialController.Active);
        var old = _place;
        var place = (TutorScreenPos)Animator.Value(AUnitorTutorialController.ScreenPos);
        if (_isHere && place != TutorScreenPos.DontChange) _place = TutorPlace.At(place);
        var way = (wasHere, _isHere) switch
        {
            (false, false) => Way.Away,
            (false, true) => Way.Comes,
            (true, false) => Way.Goes,
            (true, true) => _place == old ? Way.Stays : Way.Moves,
        };
        if (way == Way.Comes) PutAway();
        var figure = _robot.Object;
        _from = (figure.AnchoredPosition, figure.LocalScale.X);
        _to = (_isHere ? new(_place.Figure.X, -_place.Figure.Y, 0) : Outside, _place.Scale);
        Animator.Set(Next, (int)way);
    }

    /// <summary>Beyond the left edge of the screen, which may be wider than it is drawn.</summary>
    Vector3 Outside => new((Animator.Object.Size.X - Screen.Width) / 2 - RobotPose.DrawnWidth * _place.Scale, -_place.Figure.Y, 0);

    void PutAway()
    {
        _robot.Object.AnchoredPosition = Outside;
        _robot.Object.SetScale(_place.Scale);
    }

    Clip Walk(float seconds, Ease ease) => new Clip(seconds).Move(Walk, 0, 1, ease: ease);

    /// <summary>His wheel turns with the way.</summary>
    void Walk(float fraction)
    {
        const float wheelRadius = 50;
        var figure = _robot.Object;
        figure.AnchoredPosition = Vector3.Lerp(_from.Position, _to.Position, fraction);
        figure.SetScale(float.Lerp(_from.Scale, _to.Scale, fraction));
        float left = figure.AnchoredPosition.X - _to.Position.X;
        _robot.Wheel.Swing = float.RadiansToDegrees(left / (wheelRadius * figure.LocalScale.X));
    }

    void Bounce(float height)
    {
        if (Animator.Is(AUnitorTutorialController.Bounce)) _robot.Body.SetY(height);
    }

    /// <summary>He has come far enough to be listened to.</summary>
    void Speak() => Animator.Object.GetComponentInParent<AUnitorTutorialController>()?.ShowBubble();

    static void Whirr() => Sound.Play(Sounds?.MechanicChangePose);

    State[] StrikePoses() =>
    [
        new State("Stands", new Clip(0)).On(AUnitorTutorialController.TriggerPoseTransition, "Turns"),
        new State("Turns", new Clip(0.15f).Move(fraction => _robot.Show(_poses.Old, _poses.New, fraction), 0, 1))
            .OnEnter(() => _poses = (_poses.New, PoseOf((TutorPose)Animator.Value(AUnitorTutorialController.Pose))))
            .On(AUnitorTutorialController.TriggerPoseTransition, "Turns").After("Stands"),
    ];

    static RobotPose PoseOf(TutorPose pose) => pose switch
    {
        TutorPose.HiBoss => RobotPose.Hello,
        TutorPose.DontChange or TutorPose.Idle or TutorPose.CurlUp or TutorPose.HeadScratch => RobotPose.Idle,
        TutorPose.Pointing => RobotPose.Pointing,
        TutorPose.PointingExcited => RobotPose.Pointing with { Eyes = "eyes-happy", Mouth = "mouth-open" },
        TutorPose.ThumbsUp => RobotPose.ThumbsUp,
        TutorPose.Dramatic or TutorPose.Grandiose => RobotPose.Surprised,
        TutorPose.GrandioseHappy => RobotPose.Surprised with { Eyes = "eyes-happy" },
    };

    State[] MakeGestures()
    {
        float wrist = _robot.Hand.Object.AnchoredPosition.Y;
        return
        [
            new State("Calm", new Clip(0)).On(AUnitorTutorialController.TriggerGesture, "Gesture"),
            new State("Gesture", new Clip(0))
                .When(AUnitorTutorialController.Gesture, (int)TutorGesture.HiBoss, "Waves")
                .When(AUnitorTutorialController.Gesture, (int)TutorGesture.PointDown, "Pushes")
                .When(AUnitorTutorialController.Gesture, (int)TutorGesture.PointUp, "Pushes")
                .When(AUnitorTutorialController.Gesture, (int)TutorGesture.GoAhead, "Pushes")
                .When(AUnitorTutorialController.Gesture, (int)TutorGesture.OhYeah, "Cheers")
                .When(AUnitorTutorialController.Gesture, (int)TutorGesture.Giddy, "Cheers")
                .After("Startles"),
            new State("Waves", new Clip(0.9f).Move(fraction => _robot.Hand.Swing = 16 * Wave(3 * fraction), 0, 1)).After("Calm"),
            new State("Pushes", new Clip(0.6f).Move(fraction => _robot.Hand.Object.SetY(wrist - 10 * MathF.Abs(Wave(fraction))), 0, 1)).After("Calm"),
            new State("Cheers", new Clip(0.6f).Move(fraction => _robot.Body.SetY(18 * MathF.Abs(Wave(fraction))), 0, 1)).After("Calm"),
            new State("Startles", new Clip(0.5f).At(0, () => Sound.Play(Sounds?.MechanicFreakOut))
                .Move(fraction => _robot.Head.Swing = 6 * Wave(2 * fraction), 0, 1)).After("Calm"),
        ];
    }

    State[] Breathe()
    {
        float hips = _robot.Trunk.Object.AnchoredPosition.Y;
        return
        [
            new State("Breathes", Breath(2.4f)).When(AUnitorTutorialController.IdleStyle, (int)TutorBreathingStyle.Excited, "Pants"),
            new State("Pants", Breath(1.2f)).When(AUnitorTutorialController.IdleStyle, (int)TutorBreathingStyle.Normal, "Breathes"),
        ];

        Clip Breath(float seconds) => new Clip(seconds, loop: true).Move(fraction =>
        {
            _robot.Trunk.Object.SetY(hips + 3 * MathF.Abs(Wave(fraction / 2)));
            _robot.Antenna.Swing = 5 * Wave(fraction);
        }, 0, 1);
    }

    State[] Blink() =>
    [
        new State("Looks", new Clip(1)).OnEnter(() => Animator.Set(BlinkSpeed, 1 / Chance.Range(3f, 5f))).AtSpeedOf(BlinkSpeed).After("Blinks"),
        new State("Blinks", new Clip(0.15f).Move(fraction => _robot.Eyes.Object.LocalScale = new(1, 1 - 0.9f * Wave(fraction / 2), 1), 0, 1))
            .After("Looks"),
    ];

    /// <summary>To and fro once for each whole number.</summary>
    static float Wave(float turns) => MathF.Sin(turns * MathF.Tau);
}
