using System.Globalization;

namespace Game;

/// <summary>What completes a tutorial step.</summary>
public enum TutorialStepType
{
    /// <summary>The player taps anywhere after the "tap to continue" prompt has appeared.</summary>
    TapToContinue,
    ClickButton,
    Drag,

    /// <summary>
    /// The step ends when the condition in <see cref="ATutorialStep.WaitUntil"/> is met, for example when a window has opened.
    /// </summary>
    WaitUntil,
    WaitForSeconds,

    /// <summary>The player has nothing to do. The step ends at once.</summary>
    None,

    /// <summary>
    /// The step ends when the player clicks a button, or when the condition in <see cref="ATutorialStep.WaitUntil"/> is met.
    /// </summary>
    ClickButtonWithExpiration,
}

/// <summary>How a tutorial step darkens the screen.</summary>
public enum TutorialOverlayType { None, DarkenBg, Spotlight }

/// <summary>One step of a tutorial: what it shows, and what the player has to do or to wait for.</summary>
public abstract class ATutorialStep
{
    /// <summary>The name of the step in logs and developer tools. Players never see it.</summary>
    public string StepName { get; init; } = "";

    public bool ShowBubble { get; init; } = true;

    /// <summary>The objects that are deactivated when the step begins.</summary>
    public IReadOnlyList<ATutorialSceneObjectReference> HideOnEnter { get; init; } = [];
    public IReadOnlyList<ATutorialSceneObjectReference> ShowOnEnter { get; init; } = [];
    public IReadOnlyList<ATutorialAction> ExecuteOnEnter { get; init; } = [];
    public IReadOnlyList<ATutorialSceneObjectReference> HideOnExit { get; init; } = [];
    public IReadOnlyList<ATutorialSceneObjectReference> ShowOnExit { get; init; } = [];
    public IReadOnlyList<ATutorialAction> ExecuteOnExit { get; init; } = [];

    public TutorialStepType StepType { get; init; }

    /// <summary>The seconds after which the "tap to continue" prompt appears, unless the tutor character requests it earlier.</summary>
    public float TapToContinueDelay { get; init; } = 0.15f;
    public ATutorialWaitUntil? WaitUntil { get; init; }
    public float SecondsToWait { get; init; } = 0.3f;

    /// <summary>Whether the tutorial blocks clicks on everything below it during the step.</summary>
    public bool BlockRaycasts { get; init; } = true;
    public TutorialOverlayType OverlayType { get; init; }

    /// <summary>
    /// The limit for the corner radius of the spotlight, in canvas units. A value below 1 means no limit, which makes the spotlight a
    /// circle.
    /// </summary>
    public float SpotlightMaxCornerRadius { get; init; }

    public ATutorialSceneObjectReference? DragFrom { get; init; }
    public ATutorialSceneObjectReference? DragTo { get; init; }
    public ATutorialSceneObjectReference? ClickTarget { get; init; }

    /// <summary>Objects that the spotlight shows in addition to the objects that the player has to click or drag.</summary>
    public IReadOnlyList<ATutorialSceneObjectReference> AdditionalSpotlightTargets { get; init; } = [];

    /// <summary>
    /// Whether the step can only be skipped at the beginning of the tutorial. After another step has been played, this step is played even
    /// if a condition in <see cref="SkipStepIfAnyTrue"/> is met.
    /// </summary>
    public bool SkipOnlyIfPreviousSkipped { get; init; }
    public IReadOnlyList<ICondition> SkipStepIfAnyTrue { get; init; } = [];

    public bool HasSpotlight => OverlayType == TutorialOverlayType.Spotlight;
    public bool DarkenBackground => OverlayType == TutorialOverlayType.DarkenBg;
    public bool IsTapToContinueStep => StepType == TutorialStepType.TapToContinue;
    public bool IsButtonClickStep => StepType == TutorialStepType.ClickButton;
    public bool IsDragStep => StepType == TutorialStepType.Drag;
    public bool IsWaitUntilStep => StepType == TutorialStepType.WaitUntil;
    public bool IsWaitForSecondsStep => StepType == TutorialStepType.WaitForSeconds;

    public bool HasClickTarget => IsButtonClickStep || StepType == TutorialStepType.ClickButtonWithExpiration;

    /// <summary>Returns the translation key of the text in the speech bubble, or null for a step without text.</summary>
    public abstract string? GetBubbleTerm();

    /// <summary>Returns the beginning of the text in the speech bubble, for <see cref="GetStepSummary"/>.</summary>
    public abstract string GetBubbleMessage();

    public bool CheckAlreadyCompleted() => SkipStepIfAnyTrue.Any(static condition => condition.Evaluate());

    /// <summary>Returns the name of the step, its text and the player's task, such as: Intro "Hello" (Tap to continue).</summary>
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

    /// <returns>A message to the author of the tutorial if the spotlight's targets are set up wrongly; otherwise null.</returns>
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
