using System.Numerics;

namespace Game;

/// <summary>Plays one lesson, and ends with it.</summary>
public abstract class ATutorialController : Component
{
    public ATutorialStepList? TutorialStepList { get; set; }

    protected static ITutorialsManager Tutorials => AGame.Service<ITutorialsManager>()!;

    public abstract void Initialize(Action? onFinished);
}

/// <summary>
/// Plays the steps one after another. What a step asks for and points at is read in every frame: the player, or the game by itself, may
/// be ahead of the lesson, and whatever is pointed at may move, change or go.
/// </summary>
public abstract class ATutorialController<TStep> : ATutorialController where TStep : ATutorialStep
{
    const float DarkenSeconds = 0.3f, PauseBetweenSteps = 0.2f;

    /// <summary>In screen units. For less nobody has to be shown the way again.</summary>
    const float MinWay = 1;

    static readonly (Vector2, Vector2) Nowhere = (new(float.NaN), new(float.NaN));

    /// <summary>What is clicked, or where something is dropped, comes last, and before that what is dragged.</summary>
    readonly List<SceneObject> _targets = [];
    (Vector2 From, Vector2 To) _shownWay;
    uint _heldAtStart;
    float _secondsLeft;
    Action? _onFinishCallback, _whenTimeIsUp;
    bool _isDropped;

    public required TutorialLayer Layer { get; init; }

    /// <summary>Lies over what is to be dragged. Switched off while nothing is.</summary>
    public required TutorialDragHelper DragHelper { get; init; }

    /// <summary>Lies over what is to be clicked. Switched off while nothing is.</summary>
    public required Button ButtonHelper { get; init; }

    public required CanvasGroup BackgroundDarkener { get; init; }
    public required TutorialSpotlightController TutorialSpotlight { get; init; }
    public required TutorialBubbleController BubbleController { get; init; }

    /// <summary>Covers the whole screen. Its graphic also keeps the player from all that lies beneath.</summary>
    public required Button TapToContinueButton { get; init; }

    /// <summary>The prompt, which fades in and out.</summary>
    public CanvasGroup? TapToContinueCanvasGroup { get; init; }
    public float TapToContinueFadeDuration { get; init; } = 0.1f;

    /// <summary>A prompt that only comes and goes, where there is no other.</summary>
    public SceneObject? TapToContinueText { get; init; }

    public Signal<TStep, int> SignalOnStepEntered { get; } = new();
    public Signal<TStep, int> SignalOnWillExitStep { get; } = new();

    public int CurrentStepIndex { get; private set; }
    public TStep? CurrentStep => GetStep(CurrentStepIndex);

    /// <summary>Until the next one begins.</summary>
    public bool IsCurrentStepFinished { get; private set; }

    public bool BlockRaycasts
    {
        get => TapToContinueButton.Get<Graphic>()!.CatchesPointer;
        set => TapToContinueButton.Get<Graphic>()!.CatchesPointer = value;
    }

    /// <summary>What the player clicks, or drops something on.</summary>
    protected SceneObject Target => _targets[^1];

    public TStep? GetStep(int index) => (TutorialStepList as ATutorialStepList<TStep>)?.Steps.ElementAtOrDefault(index);

    protected override void OnCreated()
    {
        TapToContinueButton.Clicked += OnContinueClicked;
        ButtonHelper.Clicked += OnHelperClicked;
        DragHelper.OnDragSuccess.AddListener(OnDragSuccess);
        Subscribe(GameMode.OnGameModeStartChanging, OnGameModeStartChanging);
    }

    /// <summary>The board goes, and the lesson with it.</summary>
    void OnGameModeStartChanging(GameModeDefinition next) => DeactivateTutorial();

    public override void Initialize(Action? onFinished)
    {
        _onFinishCallback = onFinished;
        HideTapToContinue(immediately: true);
        Try(static tutorial => tutorial.Begin());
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

    /// <summary>After the tweens, so that everything lies where it will be drawn. A drop of this frame is decided by now.</summary>
    protected override void OnLateFrame() => Try(static tutorial => tutorial.Play());

    /// <summary>A lesson that fails ends: without one its layer would take all presses for ever.</summary>
    void Try(Action<ATutorialController<TStep>> part)
    {
        if (SafeCall.Invoke(part, this, "tutorial")) return;
        GameLog.Warn($"lesson \"{TutorialStepList?.AnalyticsID}\" breaks off at step {CurrentStepIndex}: {CurrentStep?.GetStepSummary()}");
        DeactivateTutorial();
    }

    void Play()
    {
        if (IsCurrentStepFinished) MoveOn();
        if (IsCurrentStepFinished || CurrentStep is not { } step) return;
        Layer.UpdateVisibility(_targets.LastOrDefault());
        if (_isDropped || (ReadConditions(step) & ~_heldAtStart) != 0) FinishStep();
        else if (Layer.IsSuspended) return;
        else if (DragHelper.IsDragging || TryPointOut(step)) CountDown();
        else FinishStep();
    }

    void CountDown()
    {
        _secondsLeft -= Run.Clock.Delta;
        if (_secondsLeft > 0 || _whenTimeIsUp is not { } action) return;
        _whenTimeIsUp = null;
        action();
    }

    void MoveOn()
    {
        _secondsLeft -= Run.Clock.Delta;
        int next = FindStep(CurrentStepIndex + 1);
        if (GetStep(next) == null) FinishTutorial();
        else if (_secondsLeft <= 0) Enter(next);
    }

    /// <returns>That step or the next one that is still to be played; beyond the last when there is none.</returns>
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
        _heldAtStart = ReadConditions(step);
        _shownWay = Nowhere;
        if (!TryPointOut(step))
        {
            FinishStep();
            return;
        }
        Await(step);
        SignalOnStepEntered.Dispatch(step, CurrentStepIndex);
    }

    void Await(TStep step)
    {
        switch (step.StepType)
        {
            case TutorialStepType.TapToContinue: After(step.TapToContinueDelay, ActivateTapToContinue); break;
            case TutorialStepType.ClickButton: InitializeStepClickButton(step); break;
            case TutorialStepType.Drag: InitializeStepDrag(step); break;
            case TutorialStepType.WaitUntil: step.WaitUntil?.RegisterCallback(FinishStep); break;
            case TutorialStepType.WaitForSeconds: After(step.SecondsToWait, FinishStep); break;
            case TutorialStepType.None: FinishStep(); break;
            case TutorialStepType.ClickButtonWithExpiration:
                InitializeStepClickButton(step);
                step.WaitUntil?.RegisterCallback(FinishStep);
                break;
            default: throw new ArgumentOutOfRangeException(nameof(step), step.StepType, null);
        }
    }

    // What only steps of one kind need.

    protected virtual void InitializeStepClickButton(TStep step) => ButtonHelper.Object.Active = true;

    protected virtual void FinalizeStepClickButton(TStep step) => ButtonHelper.Object.Active = false;

    protected virtual void InitializeStepDrag(TStep step) => DragHelper.Object.Active = true;

    protected virtual void FinalizeStepDrag(TStep step) => DragHelper.Object.Active = false;

    /// <summary>The time stands still while the layer stands aside.</summary>
    void After(float seconds, Action action)
    {
        (_secondsLeft, _whenTimeIsUp) = (seconds, action);
        if (seconds <= 0) CountDown();
    }

    /// <returns>False when something that the step is about is not there, or not to be seen.</returns>
    bool TryPointOut(TStep step)
    {
        _targets.Clear();
        if (step.HasSpotlight)
            for (int i = 0; i < step.AdditionalSpotlightTargets.Count; i++)
                if (!TryAdd(step.AdditionalSpotlightTargets[i])) return false;
        if (step.IsDragStep && !(TryAdd(step.DragFrom) && TryAdd(step.DragTo))) return false;
        if (step.HasClickTarget && !TryAdd(step.ClickTarget)) return false;

        if (step.HasSpotlight) TutorialSpotlight.FocusAt(_targets);
        if (step.HasClickTarget)
        {
            ButtonHelper.MatchPosition(Target);
            ShowWay(Target, Target);
        }
        else if (step.IsDragStep)
        {
            var subject = _targets[^2];
            DragHelper.MatchPosition(subject);
            DragHelper.AssignDragSubject(subject, Target);
            ShowWay(subject, Target);
        }
        return true;
    }

    bool TryAdd(ATutorialSceneObjectReference? reference)
    {
        if (reference?.GetValue().OrNull() is not { ActiveInHierarchy: true } target) return false;
        if (target.GetComponentInParent<BaseWindowController>() is { IsVisible: false }) return false; // closed, but kept
        _targets.Add(target);
        return true;
    }

    void ShowWay(SceneObject from, SceneObject to)
    {
        var way = (From: from.GetScreenRect().Centre, To: to.GetScreenRect().Centre);
        if (Vector2.Distance(way.From, _shownWay.From) < MinWay && Vector2.Distance(way.To, _shownWay.To) < MinWay) return;
        _shownWay = way;
        ShowWay();
    }

    /// <summary>For whoever shows the player what to do: when a step begins, and again when something has moved.</summary>
    protected virtual void ShowWay() { }

    /// <summary>Ends the step that is on, if it has not ended yet.</summary>
    public void FinishStep()
    {
        if (!IsCurrentStepFinished) Try(static tutorial => tutorial.LeaveStep(tutorial.CurrentStep!));
    }

    protected virtual void LeaveStep(TStep step)
    {
        SignalOnWillExitStep.Dispatch(step, CurrentStepIndex);
        IsCurrentStepFinished = true;
        _whenTimeIsUp = null;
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

    /// <summary>Ends the lesson where it is.</summary>
    protected virtual void DeactivateTutorial()
    {
        if (Object == null) return;
        IsCurrentStepFinished = true;
        CurrentStep?.WaitUntil?.Cancel();
        Object.Destroy();
        Tutorials.TutorialDeactivated.Dispatch();
    }

    /// <summary>To be called by the figure that speaks, when it is ready to.</summary>
    public void ShowBubble()
    {
        if (!IsCurrentStepFinished && CurrentStep is { ShowBubble: true } step && step.GetBubbleTerm() != null)
            BubbleController.ShowBubble(step);
    }

    /// <summary>The prompt comes by itself, or when the figure asks for it. In other steps a tap means nothing.</summary>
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

    /// <returns>None where it only comes and goes.</returns>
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

    /// <summary>The click goes on to what lies below.</summary>
    void OnHelperClicked()
    {
        TutorialPointerEventData.Click(Target);
        FinishStep();
    }

    /// <summary>The board has yet to decide about the drop.</summary>
    void OnDragSuccess() => _isDropped = true;

    /// <returns>A bit for each condition that holds.</returns>
    static uint ReadConditions(TStep step)
    {
        uint held = 0;
        for (int i = 0; i < step.SkipStepIfAnyTrue.Count; i++)
            if (step.SkipStepIfAnyTrue[i].Evaluate()) held |= 1u << i;
        return held;
    }

    static void Apply(
        IReadOnlyList<ATutorialSceneObjectReference> hidden, IReadOnlyList<ATutorialSceneObjectReference> shown,
        IReadOnlyList<ATutorialAction> actions)
    {
        Switch(hidden, false);
        Switch(shown, true);
        foreach (var action in actions) action.Execute();
    }

    static void Switch(IReadOnlyList<ATutorialSceneObjectReference> references, bool active)
    {
        foreach (var reference in references)
            if (reference.GetValue().OrNull() is { } thing) thing.Active = active;
    }
}
