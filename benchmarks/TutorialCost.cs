/*
 * Compares frames of the main screen before, during and after a tutorial, then runs many tutorials
 * and compares the number of components. Begin starts the shared BuyFirst tutorial, and End
 * finishes its step and waits until the manager reports none active. The two must alternate.
 */
namespace Benchmarks;

/// <summary>
/// Measures how much longer a frame of the main screen takes during a tutorial, and whether finished tutorials leave objects behind.
/// </summary>
static class TutorialCost
{
    const int Tutorials = 1000, Turns = 30, Frames = 20;
    const double SecondsUntilFocused = 2;

    /// <summary>A tutorial with a single step: the player has to click the button that buys a unit.</summary>
    static readonly PerRun<UnitorTutorialStepList> BuyFirst = new(() => new()
    {
        Steps =
        [
            new()
            {
                StepType = TutorialStepType.ClickButton,
                ClickTarget = new UnitPurchaseButtonReference(),
                OverlayType = TutorialOverlayType.Spotlight,
            },
        ],
    });

    static ATutorialsManager Manager => (ATutorialsManager)AGame.Service<ITutorialsManager>()!;

    public static void Show()
    {
        using var game = new FreshGame();
        BoardCost.Open(units: 4);
        var without = MeasureFrames(game);
        Begin();
        // Measuring starts more than two seconds later on the run's clock, so the start of the
        // tutorial is left out.
        double start = Run.Clock.Now;
        FreshGame.StepUntil(() => Run.Clock.Now - start > SecondsUntilFocused);
        var during = MeasureFrames(game);
        End(game);
        var after = MeasureFrames(game);
        Report.Title($"{Frames} frames of the main screen, without drawing");
        Report.Line("without a tutorial", without, without);
        Report.Line("in the spotlight of a tutorial", during, without, limit: 2);
        Report.Line("after the tutorial", after, without, limit: 1.2);

        // Counted after one whole tutorial, so objects that the first one creates for good do not
        // count as growth.
        int objects = Count();
        for (int i = 0; i < Tutorials; i++)
        {
            Begin();
            game.Run.Step();
            End(game);
        }
        Report.Title($"After {Tutorials:N0} tutorials, as a share of before");
        // With a limit of 1, a single extra component is a miss: 501 after 500 gives 1.002,
        // although the line prints 1.00.
        Report.Line("objects of the game", Count(), objects, limit: 1, unit: "components");
    }

    static Cost MeasureFrames(FreshGame game) => Cost.Of(Turns, Frames, () => game.Run.Step())[0];

    static void Begin() => Manager.TryStartTutorialIfReady(BuyFirst.Value);

    /// <summary>
    /// Needs a running IntroTutorial, because the instance is used without a null check.
    /// </summary>
    static void End(FreshGame game)
    {
        ((IntroTutorial)Manager.TutorialInstance!).FinishStep();
        FreshGame.StepUntil(() => !Manager.IsTutorialActive);
        game.Run.Step();
    }

    static int Count() => SceneObject.FindAll<Component>(inactive: true).Count;
}
