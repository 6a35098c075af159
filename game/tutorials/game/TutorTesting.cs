namespace Game;

/// <summary>Plays what the figure does in each step of a lesson, without the lesson.</summary>
public sealed class TutorTesting : Component
{
    bool _isTutorCurrentlyOnScreen;

    public required UnitorTutorialStepList StepList { get; init; }
    public required Animator TutorAnimator { get; init; }

    /// <summary>Makes the button of a step, with its name on it.</summary>
    public required Func<string, Button> MakeButton { get; init; }

    /// <summary>Gets the buttons, in the order of the steps.</summary>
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

    /// <summary>The figure comes, goes or hops only where the step changes that.</summary>
    public void ApplyStep(UnitorTutorialStep step)
    {
        CurrentStep = step;
        bool moves = step.Bounce || step.Active != _isTutorCurrentlyOnScreen;
        _isTutorCurrentlyOnScreen = step.Active;
        AUnitorTutorialController.Direct(TutorAnimator, step, moves, () => CurrentStep == step);
    }
}
