namespace Game;

/// <summary>Plays a lesson with a figure that speaks, and a hand that shows each move.</summary>
public abstract class AUnitorTutorialController : ATutorialController<UnitorTutorialStep>
{
    /// <summary>Parameters of the figure's animator. The triggers tell of each step, each new pose and each gesture.</summary>
    public const string TriggerTransition = "TriggerTransition", TriggerPoseTransition = "TriggerPoseTransition",
        TriggerGesture = "TriggerGesture", Active = "Active", Bounce = "Bounce", Pose = "Pose", Gesture = "Gesture",
        ScreenPos = "ScreenPos", IdleStyle = "IdleStyle";

    const float AnimatorPoseChangeDelay = 1 / 12f;

    /// <summary>Off, the hand goes on while the player drags.</summary>
    public static readonly RemoteFlag AllowHandInterrupt = new("tutorial_hand_drag_allow_interrupt", true);

    public required Animator TutorAnimator { get; init; }

    /// <summary>The lesson's own. That of the board lies beneath the shadow.</summary>
    public required HelpHandController HelpHand { get; init; }
    public required SceneObject TapToContinueHandTarget { get; init; }

    /// <summary>In seconds, after the prompt.</summary>
    public float TapToContinueHandDelay { get; init; } = 0.5f;

    /// <summary>The board gives no hints of its own during the lesson.</summary>
    public bool SuppressHelpHandManager { get; set; } = true;

    /// <summary>Where the figure stands since a step has last said so.</summary>
    public TutorScreenPos TutorPlace { get; private set; } = TutorScreenPos.Default;

    protected override void OnCreated()
    {
        base.OnCreated();
        Subscribe(TutorAnimSignals.SignalRequestTapToContinue, ActivateTapToContinue);
        DragHelper.OnDragStart.AddListener(OnDragStart);
        DragHelper.OnDragFailed.AddListener(OnDragFailed);
        SpecialOffersManager.Instance?.SuppressPopUps();
    }

    protected override void OnDestroyed()
    {
        SpecialOffersManager.Instance?.UnsuppressPopUps();
        GameMode.CurrentIfReady?.HelpHandManager.UpdateForceHide();
        base.OnDestroyed();
    }

    public override void Initialize(Action? onFinished)
    {
        GameMode.CurrentIfReady?.HelpHandManager.UpdateForceHide();
        base.Initialize(onFinished);
    }

    /// <summary>What the player pulls on his own account can be dropped where the lesson points.</summary>
    protected override void OnLateFrame()
    {
        bool isOnHisOwn = SlotDragEvents.CurrentlyDraggedSlot != null && !DragHelper.IsDragging;
        ButtonHelper.Get<Graphic>()!.CatchesPointer = DragHelper.Get<Graphic>()!.CatchesPointer = !isOnHisOwn;
        base.OnLateFrame();
    }

    protected override void EnterStep(UnitorTutorialStep step)
    {
        if (TutorialStepList!.AnalyticsID is { Length: > 0 } lesson)
            UnitorGame.EventAggregator?.Trigger(new EventTutorialStepStarted(lesson, CurrentStepIndex));
        if (step.ScreenPos != TutorScreenPos.DontChange) TutorPlace = step.ScreenPos;
        TutorAnimator.Set(IdleStyle, (int)step.BreathingStyle);
        Direct(TutorAnimator, step, moves: true, () => CurrentStep == step);
        base.EnterStep(step);
    }

    /// <summary>Tells a figure what to do.</summary>
    /// <param name="moves">False leaves it where it is.</param>
    /// <param name="isCurrent">Asked before the pose, which comes a little later.</param>
    internal static void Direct(Animator figure, UnitorTutorialStep step, bool moves, Func<bool> isCurrent)
    {
        figure.Set(ScreenPos, (int)step.ScreenPos);
        figure.Set(Bounce, step.Bounce);
        figure.Set(Active, step.Active);
        figure.Set(Gesture, (int)step.Gesture);
        figure.Set(Pose, (int)step.Pose);
        if (moves) figure.Trigger(TriggerTransition);
        if (step.Gesture != TutorGesture.None) figure.Trigger(TriggerGesture);
        if (step.Pose == TutorPose.DontChange) return;
        figure.InvokeAfterTime(() =>
        {
            if (isCurrent()) figure.Trigger(TriggerPoseTransition);
        }, AnimatorPoseChangeDelay);
    }

    protected override void OnTapToContinueActivated() =>
        HelpHand.ShowTapGuide(TapToContinueHandTarget, TapToContinueHandTarget.Position, delay: TapToContinueHandDelay);

    protected override void OnContinueClicked()
    {
        Vibrations.Vibrate(VibrationIntensity.Moderate);
        base.OnContinueClicked();
    }

    protected override void ShowWay()
    {
        if (CurrentStep!.IsDragStep && DragHelper.TryGetDragSubject(out var subject))
            HelpHand.ShowDragGuide(subject, Target.ToWorld(new(Target.Area.Centre, 0)), force: true, onto: Target);
        else HelpHand.ShowTapGuide(Target, AHandController.GetTapPosition(Target), force: true);
    }

    void OnDragStart()
    {
        if (AllowHandInterrupt) HelpHand.CancelRunningSequence();
    }

    void OnDragFailed()
    {
        if (AllowHandInterrupt && !IsCurrentStepFinished) ShowWay();
    }

    protected override void LeaveStep(UnitorTutorialStep step)
    {
        HelpHand.CancelRunningSequence();
        base.LeaveStep(step);
    }
}
