using System.Globalization;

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
    /// <summary>For those who make lessons. Players never read it.</summary>
    public string StepName { get; init; } = "";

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
    public bool IsButtonClickStep => StepType == TutorialStepType.ClickButton;
    public bool IsDragStep => StepType == TutorialStepType.Drag;
    public bool IsWaitUntilStep => StepType == TutorialStepType.WaitUntil;
    public bool IsWaitForSecondsStep => StepType == TutorialStepType.WaitForSeconds;

    /// <summary>With or without an end to it.</summary>
    public bool HasClickTarget => IsButtonClickStep || StepType == TutorialStepType.ClickButtonWithExpiration;

    /// <summary>None for a step without words.</summary>
    public abstract string? GetBubbleTerm();

    /// <summary>The beginning of what it says, for its summary.</summary>
    public abstract string GetBubbleMessage();

    public bool CheckAlreadyCompleted() => SkipStepIfAnyTrue.Any(static condition => condition.Evaluate());

    /// <summary>Its name, what it says and what the player does, such as: Intro "Hello" (Tap to continue).</summary>
    public string GetStepSummary()
    {
        string words = !ShowBubble ? "" : GetBubbleMessage() is { Length: > 0 } message ? $"\"{message}\"" : "<empty bubble>";
        string task = Task.Length == 0 || StepName.Length == 0 && !ShowBubble ? Task : $"({Task})";
        string summary = string.Join(' ', new[] { StepName, words, task }.Where(static part => part.Length > 0));
        return summary.Length > 0 ? summary : "Empty step";
    }

    string Task => StepType switch
    {
        TutorialStepType.TapToContinue => "Tap to continue",
        TutorialStepType.ClickButton => $"Click on {NameOf(ClickTarget)}",
        TutorialStepType.Drag => $"Drag from {NameOf(DragFrom)} to {NameOf(DragTo)}",
        TutorialStepType.WaitUntil => WaitUntil?.ToString() ?? "Wait until NULL",
        TutorialStepType.WaitForSeconds => string.Create(CultureInfo.InvariantCulture, $"Wait for {SecondsToWait:0.00}s"),
        _ => "",
    };

    static string NameOf(ATutorialSceneObjectReference? reference) => reference?.ToString() ?? "NULL";

    /// <returns>What whoever makes the lesson should change about the targets of its spotlight, or none.</returns>
    public string? CheckSpotlightTargets()
    {
        if (!HasSpotlight) return null;
        if (!IsButtonClickStep && !IsDragStep && AdditionalSpotlightTargets.FirstOrDefault() == null)
            return "At least one spotlight target is required for this step type.";
        if (IsDragStep && (AdditionalSpotlightTargets.Contains(DragFrom) || AdditionalSpotlightTargets.Contains(DragTo)))
            return "Drag From and Drag To become Spotlight Targets automatically, adding them manually is unnecessary.";
        if (IsButtonClickStep && AdditionalSpotlightTargets.Contains(ClickTarget))
            return "Click Target becomes a Spotlight Target automatically, adding it manually is unnecessary.";
        return null;
    }
}
