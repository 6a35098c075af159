namespace Game;

/// <summary>Plays the intro tutorial and all other tutorials of the game. Only the intro tutorial has a button to skip it.</summary>
public sealed class IntroTutorial : AUnitorTutorialController
{
    public required Button SkipButton { get; init; }

    /// <summary>The tutorial that the player can skip. Skipping sets <see cref="IntroFlag"/>, so that it does not start again.</summary>
    public required UnitorTutorialStepList? Intro { get; init; }
    public required TutorialFlag IntroFlag { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        SkipButton.Clicked += SkipIntroTutorial;
    }

    protected override void EnterStep(UnitorTutorialStep step)
    {
        SkipButton.Object.Active = TutorialStepList == Intro && UnitorGame.WindowMgr!.OpenedWindows.Count == 0;
        base.EnterStep(step);
    }

    public void SkipIntroTutorial()
    {
        Tutorials.SetTutorialFlagCompleted(IntroFlag, true);
        DeactivateTutorial();
    }
}
