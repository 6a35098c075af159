/*
 * Turns the values that the tutorial controller sets on an animator into the movements of the
 * robot. TutorPosition translates a named place into coordinates, and Tutor builds five groups of
 * states that run side by side on one animator: walking, poses, gestures, breathing and blinking.
 * When a step begins, ChooseMovement compares the old place and visibility with the new ones and
 * picks the walk, which then shows the speech bubble and finally asks for the tap. All groups move
 * parts of the same robot.
 */
using System.Numerics;

namespace Content;

/// <summary>
/// The position of the mechanic who explains the tutorials, and of his speech bubble, in the 720 × 1280 layout.
/// </summary>
readonly record struct TutorPosition(Vector2 Figure, float Scale, Vector2 Bubble, Vector2 BubbleSize, float Tail, float TextSize)
{
    /// <summary>
    /// The order matters: static fields are initialised from top to bottom, and each "with" copies
    /// an earlier one. Read too early, InWindow would be all zeros. Y counts downwards from the
    /// top.
    /// </summary>
    static readonly TutorPosition
        BesideBoard = new(new(-10, 560), 0.86f, new(299, 429), new(392, 170), Tail: 33, TextSize: 28),
        InWindow = new(new(20, 876), 0.62f, new(239, 907), new(402, 120), Tail: 21, TextSize: 26),
        BelowBoard = InWindow with { Figure = new(-60, 856), Bubble = new(212, 922), BubbleSize = new(402, 104) },
        BelowWindow = BelowBoard with { Figure = new(-72, 980), Bubble = new(200, 1046) };

    /// <summary>
    /// Callers must sort out DontChange first, as ChooseMovement does. The raised places are
    /// calculated anew on each call, because they depend on the screen height and the banner.
    /// </summary>
    public static TutorPosition At(TutorScreenPos place) => place switch
    {
        TutorScreenPos.Default or TutorScreenPos.InYourFace or TutorScreenPos.BuyButton => BesideBoard,
        TutorScreenPos.TestIt => BelowBoard,
        TutorScreenPos.Lower => BelowWindow,
        TutorScreenPos.OpenMysteryBox => InWindow.Higher(500), // above the puzzle pieces of the mystery boxes
        TutorScreenPos.TopSmall => InWindow.Higher(675), // below the window's title and the counter of the player's diamonds
        TutorScreenPos.DontChange => throw new ArgumentOutOfRangeException(nameof(place), place, "This is no place."),
    };

    /// <summary>
    /// Returns this position, moved up by a distance. The result is relative to the middle of the screen, because windows are centred
    /// there.
    /// </summary>
    TutorPosition Higher(float distance)
    {
        // On a taller screen, the middle is further from the bottom by half of the extra height.
        // With a height of 1600, 60 reserved for the banner and a distance of 500, this gives 500
        // + 160 - 60 = 600, so a figure at 876 moves to 276.
        var up = new Vector2(0, distance + (Screen.Height - 1280) / 2 - BannerReservedSpace.Reserved);
        return this with { Figure = Figure - up, Bubble = Bubble - up };
    }
}

/// <summary>
/// Animates the mechanic, a robot who explains the tutorials: how he enters and leaves, his poses, gestures, breathing and blinking.
/// </summary>
sealed class Tutor
{
    const string Next = "Next", BlinkSpeed = "BlinkSpeed";

    /// <summary>How the tutorial's robot moves when a step begins. Each value is also the name of a state of the animator.</summary>
    enum Movement { Away, Comes, Moves, Stays, Goes }

    readonly Robot _robot = new(RobotPose.Idle, 0, 0, 1);
    (RobotPose Old, RobotPose New) _poses = (RobotPose.Idle, RobotPose.Idle);
    (Vector3 Position, float Scale) _from, _to;
    /// <summary>
    /// What the previous step asked for, until ChooseMovement replaces it.
    /// </summary>
    bool _isVisible;

    /// <summary>
    /// The position at which the tutorial's robot stands, or to which it is moving. Stays the same when the robot leaves the screen.
    /// </summary>
    TutorPosition _position = TutorPosition.At(TutorScreenPos.Default);

    /// <summary>
    /// The robot must be at rest here, because MakeGestures and Breathe read the resting heights of
    /// the hand and trunk while they build their states.
    /// </summary>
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

    /// <summary>
    /// Tutor itself sets only Next and BlinkSpeed. The other names come from the controller.
    /// </summary>
    Animator Animator { get; } = new(
        AUnitorTutorialController.TriggerTransition, AUnitorTutorialController.TriggerPoseTransition,
        AUnitorTutorialController.TriggerGesture, AUnitorTutorialController.Active, AUnitorTutorialController.Bounce,
        AUnitorTutorialController.Pose, AUnitorTutorialController.Gesture, AUnitorTutorialController.ScreenPos,
        AUnitorTutorialController.IdleStyle, Next, BlinkSpeed);

    /// <summary>
    /// Null while there is no current game mode.
    /// </summary>
    static SoundModel? Sounds => GameMode.Current?.GameModeSkin.SoundModel;

    /// <summary>
    /// Each trigger leads to "Choice", where ChooseMovement sets Next before the transitions
    /// compare it. Arriving or staying ends in "Here", which requests the tap, so this happens only
    /// after the walk. The bubble already appears 0.2 seconds into a walk.
    /// </summary>
    State[] FollowSteps()
    {
        const string choice = "Choice", here = "Here";
        return
        [
            Rest(new State(nameof(Movement.Away), new Clip(0).At(0, MoveOutside))),
            new State(choice, new Clip(0)).OnEnter(ChooseMovement)
                .When(Next, (int)Movement.Away, nameof(Movement.Away)).When(Next, (int)Movement.Comes, nameof(Movement.Comes))
                .When(Next, (int)Movement.Moves, nameof(Movement.Moves)).When(Next, (int)Movement.Stays, nameof(Movement.Stays))
                .When(Next, (int)Movement.Goes, nameof(Movement.Goes)),
            Rest(new State(nameof(Movement.Comes), Walk(0.35f, Eases.OutCubic).At(0, Whirr).At(0.2f, ShowBubble))).After(here),
            Rest(new State(nameof(Movement.Moves), Walk(0.3f, Eases.InOutCubic).At(0, Whirr).At(0.2f, ShowBubble))).After(here),
            Rest(new State(nameof(Movement.Stays), new Clip(0.25f).At(0, ShowBubble).Hop(Bounce, 0, 18, 0, 0.25f))).After(here),
            Rest(new State(here, new Clip(0).At(0, TutorAnimSignals.SignalRequestTapToContinue.Dispatch))),
            Rest(new State(nameof(Movement.Goes), Walk(0.25f, Eases.InCubic))).After(nameof(Movement.Away)),
        ];

        // Applied to all states except "Choice", so a new step can also redirect a robot that is
        // still walking.
        static State Rest(State state) => state.On(AUnitorTutorialController.TriggerTransition, choice);
    }

    void ChooseMovement()
    {
        // If a window has hidden the robot, it must not appear in front of the window just to leave.
        bool wasVisible = _isVisible && Animator.Object.GetComponentInParents<TutorialLayer>() is not { IsSuspended: true };
        _isVisible = Animator.Is(AUnitorTutorialController.Active);
        var old = _position;
        var screenPos = (TutorScreenPos)Animator.Value(AUnitorTutorialController.ScreenPos);
        // When the robot leaves, the old place is kept, so that it rolls out at the same height
        // and size.
        if (_isVisible && screenPos != TutorScreenPos.DontChange) _position = TutorPosition.At(screenPos);
        // For example, a visible robot at TestIt moves for a step at Lower, but stays for a step
        // with DontChange.
        var movement = (wasVisible, _isVisible) switch
        {
            (false, false) => Movement.Away,
            (false, true) => Movement.Comes,
            (true, false) => Movement.Goes,
            (true, true) => _position == old ? Movement.Stays : Movement.Moves,
        };
        // Must happen before the start of the path is read below. Otherwise, the robot would roll
        // in from wherever it was last.
        if (movement == Movement.Comes) MoveOutside();
        var figure = _robot.Object;
        _from = (figure.AnchoredPosition, figure.LocalScale.X);
        // Y is negated because the layout counts downwards and anchored positions count upwards.
        _to = (_isVisible ? new(_position.Figure.X, -_position.Figure.Y, 0) : Outside, _position.Scale);
        Animator.Set(Next, (int)movement);
    }

    /// <summary>A position beyond the left edge of the screen, which can be wider than the 720 × 1280 layout.</summary>
    Vector3 Outside => new((Animator.Object.Size.X - Screen.Width) / 2 - RobotPose.DrawnWidth * _position.Scale, -_position.Figure.Y, 0);

    void MoveOutside()
    {
        // Outside depends on the scale in _position, so _position must be up to date before this
        // call.
        _robot.Object.AnchoredPosition = Outside;
        _robot.Object.SetScale(_position.Scale);
    }

    Clip Walk(float seconds, Ease ease) => new Clip(seconds).Move(Walk, 0, 1, ease: ease);

    /// <summary>Moves the tutorial's robot along its path, from 0 (start) to 1 (end), and turns its wheel to match.</summary>
    void Walk(float fraction)
    {
        const float wheelRadius = 50;
        var figure = _robot.Object;
        figure.AnchoredPosition = Vector3.Lerp(_from.Position, _to.Position, fraction);
        figure.SetScale(float.Lerp(_from.Scale, _to.Scale, fraction));
        // The distance still to go, negative while the robot is left of its goal. Divided by the
        // scaled radius, it gives the angle in radians: at scale 0.62, 31 units are 1 radian,
        // about 57 degrees. It reaches 0 on arrival, so the wheel ends upright.
        float left = figure.AnchoredPosition.X - _to.Position.X;
        _robot.Wheel.Swing = float.RadiansToDegrees(left / (wheelRadius * figure.LocalScale.X));
    }

    void Bounce(float height)
    {
        // The hop in "Stays" calls this throughout, but the body moves only if the step asks for a
        // bounce.
        if (Animator.Is(AUnitorTutorialController.Bounce)) _robot.Body.SetY(height);
    }

    /// <summary>
    /// Does nothing if the robot stands outside a tutorial controller.
    /// </summary>
    void ShowBubble() => Animator.Object.GetComponentInParent<AUnitorTutorialController>()?.ShowBubble();

    static void Whirr() => Sound.Play(Sounds?.MechanicChangePose);

    /// <summary>
    /// Entering "Turns" makes the last target the new start. If Idle to Pointing is interrupted by
    /// ThumbsUp, the next turn therefore runs from Pointing to ThumbsUp.
    /// </summary>
    State[] StrikePoses() =>
    [
        new State("Stands", new Clip(0)).On(AUnitorTutorialController.TriggerPoseTransition, "Turns"),
        new State("Turns", new Clip(0.15f).Move(fraction => _robot.Show(_poses.Old, _poses.New, fraction), 0, 1))
            .OnEnter(() => _poses = (_poses.New, PoseOf((TutorPose)Animator.Value(AUnitorTutorialController.Pose))))
            .On(AUnitorTutorialController.TriggerPoseTransition, "Turns").After("Stands"),
    ];

    /// <summary>
    /// There is no default case, so a new TutorPose must be added here, or the switch throws an
    /// exception.
    /// </summary>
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

    /// <summary>
    /// Gestures without a transition of their own fall through to "Startles". Only "Calm" listens
    /// to the trigger, and each gesture returns there after playing once.
    /// </summary>
    State[] MakeGestures()
    {
        // The push is measured from this fixed height, so that repeated gestures do not shift the
        // hand.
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
            // Half a turn per loop gives one rise: 0 at the start, 3 in the middle and 0 at the
            // end, so the loop has no jump.
            _robot.Trunk.Object.SetY(hips + 3 * MathF.Abs(Wave(fraction / 2)));
            _robot.Antenna.Swing = 5 * Wave(fraction);
        }, 0, 1);
    }

    /// <summary>
    /// "Looks" is a clip of one second played at reduced speed. If 4 is drawn, the speed is 0.25
    /// and the eyes stay open for 4 seconds. A blink squeezes them to a tenth of their height and
    /// back.
    /// </summary>
    State[] Blink() =>
    [
        new State("Looks", new Clip(1)).OnEnter(() => Animator.Set(BlinkSpeed, 1 / Chance.Range(3f, 5f))).AtSpeedOf(BlinkSpeed).After("Blinks"),
        new State("Blinks", new Clip(0.15f).Move(fraction => _robot.Eyes.Object.LocalScale = new(1, 1 - 0.9f * Wave(fraction / 2), 1), 0, 1))
            .After("Looks"),
    ];

    /// <summary>
    /// A sine measured in whole turns: 0.25 gives 1 and 0.75 gives -1. Whole and half turns give 0,
    /// which is why the movements above end at rest.
    /// </summary>
    static float Wave(float turns) => MathF.Sin(turns * MathF.Tau);
}
