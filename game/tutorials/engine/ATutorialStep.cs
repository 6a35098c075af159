namespace Game;

/// <summary>What the player does to complete a step.</summary>
public enum TutorialStepType
{
    /// <summary>Taps anywhere, once the prompt is there.</summary>
    TapToContinue,
    ClickButton,
    Drag,

    /// <summary>The player only waits until something is so.</summary>
    WaitUntil,
    WaitForSeconds,

    /// <summary>The step completes at once.</summary>
    None,

    /// <summary>Like <see cref="ClickButton"/>, until the step's wait is over.</summary>
    ClickButtonWithExpiration,
}

/// <summary>How a step covers the screen.</summary>
public enum TutorialOverlayType { None, DarkenBg, Spotlight }

/// <summary>One thing that a lesson shows, asks for, or waits for.</summary>
public abstract class ATutorialStep
{
    public bool ShowBubble { get; init; } = true;

    /// <summary>Switched off when the step begins. The other three lists work in the same way.</summary>
    public IReadOnlyList<ATutorialSceneObjectReference> HideOnEnter { get; init; } = [];
    public IReadOnlyList<ATutorialSceneObjectReference> ShowOnEnter { get; init; } = [];
    public IReadOnlyList<ATutorialAction> ExecuteOnEnter { get; init; } = [];
    public IReadOnlyList<ATutorialSceneObjectReference> HideOnExit { get; init; } = [];
    public IReadOnlyList<ATutorialSceneObjectReference> ShowOnExit { get; init; } = [];
    public IReadOnlyList<ATutorialAction> ExecuteOnExit { get; init; } = [];

    public TutorialStepType StepType { get; init; }

    /// <summary>Seconds until the prompt appears.</summary>
    public float TapToContinueDelay { get; init; } = 0.15f;
    public ATutorialWaitUntil? WaitUntil { get; init; }
    public float SecondsToWait { get; init; } = 0.3f;

    /// <summary>Nothing beneath the lesson can be pressed.</summary>
    public bool BlockRaycasts { get; init; } = true;
    public TutorialOverlayType OverlayType { get; init; }

    /// <summary>In canvas units. Below 1 the spotlight is round.</summary>
    public float SpotlightMaxCornerRadius { get; init; }

    public ATutorialSceneObjectReference? DragFrom { get; init; }
    public ATutorialSceneObjectReference? DragTo { get; init; }
    public ATutorialSceneObjectReference? ClickTarget { get; init; }

    /// <summary>Lit together with what is clicked or dragged.</summary>
    public IReadOnlyList<ATutorialSceneObjectReference> AdditionalSpotlightTargets { get; init; } = [];

    /// <summary>After a step that was played this one comes in any case.</summary>
    public bool SkipOnlyIfPreviousSkipped { get; init; }
    public IReadOnlyList<ICondition> SkipStepIfAnyTrue { get; init; } = [];

    public bool HasSpotlight => OverlayType == TutorialOverlayType.Spotlight;
    public bool DarkenBackground => OverlayType == TutorialOverlayType.DarkenBg;
    public bool IsTapToContinueStep => StepType == TutorialStepType.TapToContinue;
    public bool IsButtonClickStep => StepType is TutorialStepType.ClickButton or TutorialStepType.ClickButtonWithExpiration;
    public bool IsDragStep => StepType == TutorialStepType.Drag;

    /// <summary>None for a step without words.</summary>
    public abstract string? GetBubbleTerm();

    public bool CheckAlreadyCompleted() => SkipStepIfAnyTrue.Any(static condition => condition.Evaluate());
}
