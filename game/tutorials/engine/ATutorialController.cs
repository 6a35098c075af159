using System.Numerics;

namespace Game;

/// <summary>Plays one tutorial. Its object is destroyed when the tutorial ends.</summary>
public abstract class ATutorialController : Component
{
    public ATutorialStepList? TutorialStepList { get; set; }

    protected static ITutorialsManager Tutorials => AGame.Service<ITutorialsManager>()!;

    public abstract void Initialize(Action? onFinished);
}

/// <summary>
/// Plays the steps of a tutorial one after another. Checks conditions and targets again during each step, because both can change.
/// </summary>
public abstract class ATutorialController<TStep> : ATutorialController where TStep : ATutorialStep
{
    const float DarkenSeconds = 0.3f, PauseBetweenSteps = 0.2f;

    /// <summary>
    /// If the object to click or drag moves at least this far, the player is shown again what to do. In units of the 720 × 1280 layout.
    /// </summary>
    const float MinTargetMovement = 1;

    static readonly (Vector2, Vector2) NotShown = (new(float.NaN), new(float.NaN));

    /// <summary>
    /// The objects to which the current step points. In click steps, the last one is the object to click. In drag steps, the last two are
    /// the object to drag and its destination.
    /// </summary>
    readonly List<SceneObject> _targets = [];
    (Vector2 From, Vector2 To) _shownPositions;
    uint _conditionsMetAtStart;
    float _secondsLeft;
    Action? _onFinishCallback, _onTimerEnd;
    bool _isDropped;

    public required TutorialLayer Layer { get; init; }

    /// <summary>Covers the object that the player has to drag. Inactive in steps without a drag.</summary>
    public required TutorialDragHelper DragHelper { get; init; }

    /// <summary>Covers the object that the player has to click. Inactive in steps without a click target.</summary>
    public required Button ButtonHelper { get; init; }

    public required CanvasGroup BackgroundDarkener { get; init; }
    public required TutorialSpotlightController TutorialSpotlight { get; init; }
    public required TutorialBubbleController BubbleController { get; init; }

    /// <summary>Covers the whole screen. While <see cref="BlockRaycasts"/> is on, it also blocks clicks on everything below it.</summary>
    public required Button TapToContinueButton { get; init; }

    /// <summary>The "tap to continue" prompt, which fades in and out. If it is null, <see cref="TapToContinueText"/> is used.</summary>
    public CanvasGroup? TapToContinueCanvasGroup { get; init; }
    public float TapToContinueFadeDuration { get; init; } = 0.1f;

    /// <summary>A "tap to continue" prompt without fading. Only used if <see cref="TapToContinueCanvasGroup"/> is null.</summary>
    public SceneObject? TapToContinueText { get; init; }

    public Signal<TStep, int> SignalOnStepEntered { get; } = new();
    public Signal<TStep, int> SignalOnWillExitStep { get; } = new();

    public int CurrentStepIndex { get; private set; }
    public TStep? CurrentStep => GetStep(CurrentStepIndex);

    /// <summary>Whether the current step has ended and the next one has not begun yet.</summary>
    public bool IsCurrentStepFinished { get; private set; }

    public bool BlockRaycasts
    {
        get => TapToContinueButton.Get<Graphic>()!.CatchesPointer;
        set => TapToContinueButton.Get<Graphic>()!.CatchesPointer = value;
    }

    /// <summary>The object that the player has to click, or onto which the player has to drop the dragged object.</summary>
    protected SceneObject Target => _targets[^1];

    public TStep? GetStep(int index) => (TutorialStepList as ATutorialStepList<TStep>)?.Steps.ElementAtOrDefault(index);

    protected override void OnCreated()
    {
        TapToContinueButton.Clicked += OnContinueClicked;
        ButtonHelper.Clicked += OnHelperClicked;
        DragHelper.OnDragSuccess.AddListener(OnDragSuccess);
        Subscribe(GameMode.OnGameModeStartChanging, OnGameModeStartChanging);
    }

    /// <summary>Ends the tutorial, because the board to which it refers is about to be replaced.</summary>
    void OnGameModeStartChanging(GameModeDefinition next) => DeactivateTutorial();

    public override void Initialize(Action? onFinished)
    {
        _onFinishCallback = onFinished;
        HideTapToContinue(immediately: true);
        RunSafely(static tutorial => tutorial.Begin());
    }

    void Begin()
    {
        int first = FindStep(0, isPreviousSkipped: true);
        if (GetStep(first) == null)
        {
            FinishTutorial();
            return;
        }
        Enter(first);
        Tutorials.TutorialInitialized.Dispatch();
    }

    /// <summary>
    /// Updates the current step after the tweens have moved its targets, and after the board has processed an item that the player drops in
    /// this frame.
    /// </summary>
    protected override void OnLateFrame() => RunSafely(static tutorial => tutorial.UpdateStep());

    /// <summary>
    /// Runs an action, and ends the tutorial if it throws an exception, because a broken tutorial could block all clicks for ever.
    /// </summary>
    void RunSafely(Action<ATutorialController<TStep>> action)
    {
        if (SafeCall.Invoke(action, this, "tutorial")) return;
        GameLog.Warn($"tutorial \"{TutorialStepList?.AnalyticsID}\" breaks off at step {CurrentStepIndex}: {CurrentStep?.GetStepSummary()}");
        DeactivateTutorial();
    }

    void UpdateStep()
    {
        if (IsCurrentStepFinished)
        {
            ContinueAfterPause();
            return; // a hidden tutorial becomes visible only in the next frame, when its character has left the position of the last step
        }
        if (CurrentStep is not { } step) return;
        Layer.UpdateVisibility(_targets.LastOrDefault());
        if (_isDropped || (GetMetConditions(step) & ~_conditionsMetAtStart) != 0) FinishStep();
        else if (Layer.IsSuspended) return;
        else if (DragHelper.IsDragging || TryShowTargets(step)) CountDown();
        else FinishStep();
    }

    void CountDown()
    {
        _secondsLeft -= Run.Clock.Delta;
        if (_secondsLeft > 0 || _onTimerEnd is not { } action) return;
        _onTimerEnd = null;
        action();
    }

    void ContinueAfterPause()
    {
        _secondsLeft -= Run.Clock.Delta;
        int next = FindStep(CurrentStepIndex + 1);
        if (GetStep(next) == null) FinishTutorial();
        else if (_secondsLeft <= 0) Enter(next);
    }

    /// <returns>The index of the first step to play from <paramref name="index"/> on; an index after the last step if there is
    /// none.</returns>
    int FindStep(int index, bool isPreviousSkipped = false)
    {
        while (GetStep(index) is { } step && (isPreviousSkipped || !step.SkipOnlyIfPreviousSkipped) && step.CheckAlreadyCompleted()) index++;
        return index;
    }

    void Enter(int index)
    {
        CurrentStepIndex = index;
        IsCurrentStepFinished = _isDropped = false;
        _targets.Clear();
        EnterStep(CurrentStep!);
    }

    protected virtual void EnterStep(TStep step)
    {
        Apply(step.HideOnEnter, step.ShowOnEnter, step.ExecuteOnEnter);
        BlockRaycasts = step.BlockRaycasts;
        Darken(step.DarkenBackground);
        TutorialSpotlight.MaxCornerRadius = step.SpotlightMaxCornerRadius;
        Layer.OnStepEntered();
        _conditionsMetAtStart = GetMetConditions(step);
        _shownPositions = NotShown;
        if (!TryShowTargets(step))
        {
            FinishStep();
            return;
        }
        StartWaiting(step);
        SignalOnStepEntered.Dispatch(step, CurrentStepIndex);
    }

    void StartWaiting(TStep step)
    {
        switch (step.StepType)
        {
            case TutorialStepType.TapToContinue: StartTimer(step.TapToContinueDelay, ActivateTapToContinue); break;
            case TutorialStepType.ClickButton: InitializeStepClickButton(step); break;
            case TutorialStepType.Drag: InitializeStepDrag(step); break;
            case TutorialStepType.WaitUntil: step.WaitUntil?.RegisterCallback(FinishStep); break;
            case TutorialStepType.WaitForSeconds: StartTimer(step.SecondsToWait, FinishStep); break;
            case TutorialStepType.None: FinishStep(); break;
            case TutorialStepType.ClickButtonWithExpiration:
                InitializeStepClickButton(step);
                step.WaitUntil?.RegisterCallback(FinishStep);
                break;
            default: throw new ArgumentOutOfRangeException(nameof(step), step.StepType, null);
        }
    }

    protected virtual void InitializeStepClickButton(TStep step) => ButtonHelper.Object.Active = true;

    protected virtual void FinalizeStepClickButton(TStep step) => ButtonHelper.Object.Active = false;

    protected virtual void InitializeStepDrag(TStep step) => DragHelper.Object.Active = true;

    protected virtual void FinalizeStepDrag(TStep step) => DragHelper.Object.Active = false;

    /// <summary>Runs an action after a delay. The timer pauses while the tutorial is suspended.</summary>
    void StartTimer(float seconds, Action action)
    {
        (_secondsLeft, _onTimerEnd) = (seconds, action);
        if (seconds <= 0) CountDown();
    }

    /// <returns>False if an object that the step needs does not exist or is not visible.</returns>
    bool TryShowTargets(TStep step)
    {
        _targets.Clear();
        if (step.HasSpotlight)
            for (int i = 0; i < step.AdditionalSpotlightTargets.Count; i++)
                if (!TryAddTarget(step.AdditionalSpotlightTargets[i])) return false;
        if (step.IsDragStep && !(TryAddTarget(step.DragFrom) && TryAddTarget(step.DragTo))) return false;
        if (step.HasClickTarget && !TryAddTarget(step.ClickTarget)) return false;

        if (step.HasSpotlight) TutorialSpotlight.FocusAt(_targets);
        if (step.HasClickTarget)
        {
            ButtonHelper.MatchPosition(Target);
            ShowGuide(Target, Target);
        }
        else if (step.IsDragStep)
        {
            var subject = _targets[^2];
            DragHelper.MatchPosition(subject);
            DragHelper.AssignDragSubject(subject, Target);
            ShowGuide(subject, Target);
        }
        return true;
    }

    bool TryAddTarget(ATutorialSceneObjectReference? reference)
    {
        if (reference?.GetValue().OrNull() is not { ActiveInHierarchy: true } target) return false;
        if (target.GetComponentInParent<BaseWindowController>() is { IsVisible: false }) return false; // the target's window is closed, but still loaded
        _targets.Add(target);
        return true;
    }

    void ShowGuide(SceneObject from, SceneObject to)
    {
        var positions = (From: from.GetScreenRect().Centre, To: to.GetScreenRect().Centre);
        if (Vector2.Distance(positions.From, _shownPositions.From) < MinTargetMovement
            && Vector2.Distance(positions.To, _shownPositions.To) < MinTargetMovement) return;
        _shownPositions = positions;
        ShowGuide();
    }

    /// <summary>
    /// Shows the player which object to click or drag. Called when a tutorial step begins, and again when the object or its destination has
    /// moved.
    /// </summary>
    protected virtual void ShowGuide() { }

    /// <summary>Ends the current step, unless it has already ended.</summary>
    public void FinishStep()
    {
        if (!IsCurrentStepFinished) RunSafely(static tutorial => tutorial.LeaveStep(tutorial.CurrentStep!));
    }

    protected virtual void LeaveStep(TStep step)
    {
        SignalOnWillExitStep.Dispatch(step, CurrentStepIndex);
        IsCurrentStepFinished = true;
        _onTimerEnd = null;
        step.WaitUntil?.Cancel();
        BubbleController.HideBubble();
        Apply(step.HideOnExit, step.ShowOnExit, step.ExecuteOnExit);

        var next = GetStep(FindStep(CurrentStepIndex + 1));
        if (next is not { DarkenBackground: true }) Darken(false);
        if (!step.IsTapToContinueStep || next is not { HasSpotlight: true }) TutorialSpotlight.Unfocus();
        if (step.IsTapToContinueStep) HideTapToContinue(immediately: false);
        else if (step.HasClickTarget) FinalizeStepClickButton(step);
        else if (step.IsDragStep) FinalizeStepDrag(step);
        _secondsLeft = PauseBetweenSteps;
    }

    void FinishTutorial()
    {
        _onFinishCallback?.Invoke();
        DeactivateTutorial();
    }

    /// <summary>Ends the tutorial and destroys its object. Remaining steps are not played.</summary>
    protected virtual void DeactivateTutorial()
    {
        if (Object == null) return;
        IsCurrentStepFinished = true;
        CurrentStep?.WaitUntil?.Cancel();
        Object.Destroy();
        Tutorials.TutorialDeactivated.Dispatch();
    }

    /// <summary>
    /// Shows the text of the current step, if it has one. To be called by the tutor character as soon as it is ready to speak.
    /// </summary>
    public void ShowBubble()
    {
        if (!IsCurrentStepFinished && CurrentStep is { ShowBubble: true } step && step.GetBubbleTerm() != null)
            BubbleController.ShowBubble(step);
    }

    /// <summary>Shows the "tap to continue" prompt and lets the player tap. Has no effect in steps that do not wait for a tap.</summary>
    protected void ActivateTapToContinue()
    {
        if (IsCurrentStepFinished || CurrentStep is not { IsTapToContinueStep: true }) return;
        TapToContinueButton.Interactable = true;
        ShowPrompt(true)?.OnComplete(OnTapToContinueActivated);
    }

    protected virtual void OnTapToContinueActivated() { }

    protected virtual void OnContinueClicked() => FinishStep();

    protected virtual void HideTapToContinue(bool immediately)
    {
        TapToContinueButton.Interactable = false;
        var fading = ShowPrompt(false);
        if (immediately) fading?.Complete();
    }

    /// <returns>The animation of the "tap to continue" prompt, or null if the prompt is shown and hidden without fading.</returns>
    Tween? ShowPrompt(bool isShown)
    {
        if (TapToContinueCanvasGroup == null)
        {
            if (TapToContinueText != null) TapToContinueText.Active = isShown;
            return null;
        }
        Tweens.Kill(TapToContinueCanvasGroup);
        return TapToContinueCanvasGroup.TweenAlpha(isShown ? 1 : 0, TapToContinueFadeDuration);
    }

    void Darken(bool dark)
    {
        Tweens.Kill(BackgroundDarkener);
        BackgroundDarkener.TweenAlpha(dark ? 1 : 0, DarkenSeconds);
    }

    /// <summary>Clicks the object that <see cref="ButtonHelper"/> covers, and ends the step.</summary>
    void OnHelperClicked()
    {
        TutorialPointerEventData.Click(Target);
        FinishStep();
    }

    /// <summary>Lets the tutorial step end later in this frame, because the board has not processed the drop yet.</summary>
    void OnDragSuccess() => _isDropped = true;

    /// <returns>A bit mask in which a bit is set for each skip condition that is met.</returns>
    static uint GetMetConditions(TStep step)
    {
        uint met = 0;
        for (int i = 0; i < step.SkipStepIfAnyTrue.Count; i++)
            if (step.SkipStepIfAnyTrue[i].Evaluate()) met |= 1u << i;
        return met;
    }

    static void Apply(
        IReadOnlyList<ATutorialSceneObjectReference> hidden, IReadOnlyList<ATutorialSceneObjectReference> shown,
        IReadOnlyList<ATutorialAction> actions)
    {
        SetActive(hidden, false);
        SetActive(shown, true);
        foreach (var action in actions) action.Execute();
    }

    static void SetActive(IReadOnlyList<ATutorialSceneObjectReference> references, bool active)
    {
        foreach (var reference in references)
            if (reference.GetValue().OrNull() is { } sceneObject) sceneObject.Active = active;
    }
}
