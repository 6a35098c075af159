namespace Game;

/// <summary>Plays any lesson. The first one can be skipped.</summary>
public sealed class IntroTutorial : AUnitorTutorialController
{
    public required Button SkipButton { get; init; }

    /// <summary>The first lesson, and what keeps it from coming again.</summary>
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
