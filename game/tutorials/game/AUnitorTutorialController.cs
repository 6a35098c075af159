namespace Game;

/// <summary>Plays a tutorial with a character that speaks, and with an animated hand that demonstrates each move.</summary>
public abstract class AUnitorTutorialController : ATutorialController<UnitorTutorialStep>
{
    /// <summary>Parameters of the tutor character's animator. The three triggers announce a new step, pose and gesture.</summary>
    public const string TriggerTransition = "TriggerTransition", TriggerPoseTransition = "TriggerPoseTransition",
        TriggerGesture = "TriggerGesture", Active = "Active", Bounce = "Bounce", Pose = "Pose", Gesture = "Gesture",
        ScreenPos = "ScreenPos", IdleStyle = "IdleStyle";

    const float AnimatorPoseChangeDelay = 1 / 12f;

    /// <summary>Whether the animated hand disappears while the player drags. Otherwise it continues to demonstrate the move.</summary>
    public static readonly RemoteFlag AllowHandInterrupt = new("tutorial_hand_drag_allow_interrupt", true);

    public required Animator TutorAnimator { get; init; }

    /// <summary>
    /// The animated hand that demonstrates the moves of the tutorial. The board has another hand, but the tutorial's dark overlay would
    /// cover that one.
    /// </summary>
    public required HelpHandController HelpHand { get; init; }
    public required SceneObject TapToContinueHandTarget { get; init; }

    /// <summary>The seconds between the "tap to continue" prompt and the hand that points at it.</summary>
    public float TapToContinueHandDelay { get; init; } = 0.5f;

    /// <summary>Whether the animated hand that suggests moves on the board stays hidden during the tutorial.</summary>
    public bool SuppressHelpHandManager { get; set; } = true;

    /// <summary>The position of the tutor character, as set by the last step that changed it.</summary>
    public TutorScreenPos CurrentScreenPos { get; private set; } = TutorScreenPos.Default;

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

    /// <summary>
    /// Lets the pointer pass through the tutorial's invisible buttons while the player drags a unit directly on the board. Otherwise, the
    /// unit could not be dropped on the objects below these buttons.
    /// </summary>
    protected override void OnLateFrame()
    {
        bool isFreeDrag = SlotDragEvents.CurrentlyDraggedSlot != null && !DragHelper.IsDragging;
        ButtonHelper.Get<Graphic>()!.CatchesPointer = DragHelper.Get<Graphic>()!.CatchesPointer = !isFreeDrag;
        base.OnLateFrame();
    }

    protected override void EnterStep(UnitorTutorialStep step)
    {
        if (TutorialStepList!.AnalyticsID is { Length: > 0 } tutorialID)
            UnitorGame.EventAggregator?.Trigger(new EventTutorialStepStarted(tutorialID, CurrentStepIndex));
        if (step.ScreenPos != TutorScreenPos.DontChange) CurrentScreenPos = step.ScreenPos;
        TutorAnimator.Set(IdleStyle, (int)step.BreathingStyle);
        AnimateTutor(TutorAnimator, step, playTransition: true, () => CurrentStep == step);
        base.EnterStep(step);
    }

    /// <summary>Passes the pose, gesture and position of a step on to the animator of a tutor character.</summary>
    /// <param name="playTransition">Whether the character enters, leaves, moves or hops. Otherwise, only pose and gesture change.</param>
    /// <param name="isStillCurrent">Called right before the pose changes. If it returns false, the character keeps its old pose.</param>
    internal static void AnimateTutor(Animator animator, UnitorTutorialStep step, bool playTransition, Func<bool> isStillCurrent)
    {
        animator.Set(ScreenPos, (int)step.ScreenPos);
        animator.Set(Bounce, step.Bounce);
        animator.Set(Active, step.Active);
        animator.Set(Gesture, (int)step.Gesture);
        animator.Set(Pose, (int)step.Pose);
        if (playTransition) animator.Trigger(TriggerTransition);
        if (step.Gesture != TutorGesture.None) animator.Trigger(TriggerGesture);
        if (step.Pose == TutorPose.DontChange) return;
        animator.InvokeAfterTime(() =>
        {
            if (isStillCurrent()) animator.Trigger(TriggerPoseTransition);
        }, AnimatorPoseChangeDelay);
    }

    protected override void OnTapToContinueActivated() =>
        HelpHand.ShowTapGuide(TapToContinueHandTarget, TapToContinueHandTarget.Position, delay: TapToContinueHandDelay);

    protected override void OnContinueClicked()
    {
        Vibrations.Vibrate(VibrationIntensity.Moderate);
        base.OnContinueClicked();
    }

    protected override void ShowGuide()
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
        if (AllowHandInterrupt && !IsCurrentStepFinished) ShowGuide();
    }

    protected override void LeaveStep(UnitorTutorialStep step)
    {
        HelpHand.CancelRunningSequence();
        base.LeaveStep(step);
    }
}
