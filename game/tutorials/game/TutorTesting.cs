namespace Game;

/// <summary>
/// Shows a button for each step of a tutorial. Each button plays the tutor character's animation of its step, without the tutorial.
/// </summary>
public sealed class TutorTesting : Component
{
    bool _isTutorCurrentlyOnScreen;

    public required UnitorTutorialStepList StepList { get; init; }
    public required Animator TutorAnimator { get; init; }

    /// <summary>Creates the button for a tutorial step. The argument is the name of the step.</summary>
    public required Func<string, Button> MakeButton { get; init; }

    /// <summary>The parent of the buttons, which has one button for each tutorial step.</summary>
    public required SceneObject Buttons { get; init; }
    public UnitorTutorialStep? CurrentStep { get; private set; }

    protected override void OnCreated()
    {
        foreach (var step in StepList.Steps)
        {
            var button = MakeButton(step.StepName);
            button.Clicked += () => ApplyStep(step);
            Buttons.Add(button);
        }
    }

    /// <summary>
    /// Plays the tutor character's animation for a tutorial step. Unless the step shows, hides or bounces the character, only its pose and
    /// gesture change.
    /// </summary>
    public void ApplyStep(UnitorTutorialStep step)
    {
        CurrentStep = step;
        bool playTransition = step.Bounce || step.Active != _isTutorCurrentlyOnScreen;
        _isTutorCurrentlyOnScreen = step.Active;
        AUnitorTutorialController.AnimateTutor(TutorAnimator, step, playTransition, () => CurrentStep == step);
    }
}
