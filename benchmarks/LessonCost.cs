/*
 * Times frames of the main screen before, during and after one lesson, then runs 1,000 more
 * lessons and compares the number of components before and after them. Everything happens in one
 * game, so the order matters: the first frames are the baseline, and each lesson must have ended
 * before the next begins.
 */
namespace Benchmarks;

/// <summary>What a lesson adds to a frame of the main screen, and what many of them leave behind.</summary>
static class LessonCost
{
    const int Lessons = 1000, Turns = 30, Frames = 20;
    const double SecondsUntilFocused = 2;

    /// <summary>Made ahead, so that only the lesson itself is measured.</summary>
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

    static ATutorialsManager Tutorials => (ATutorialsManager)AGame.Service<ITutorialsManager>()!;

    public static void Show()
    {
        using var game = new FreshGame();
        BoardCost.Open(units: 4);
        var alone = OfFrames(game);
        Begin();
        double start = Run.Clock.Now;
        // Lets more than two seconds pass on the game's clock, so that the beginning of the lesson
        // is not part of the measured frames.
        FreshGame.StepUntil(() => Run.Clock.Now - start > SecondsUntilFocused);
        var lit = OfFrames(game);
        End(game);
        var after = OfFrames(game);
        Report.Title($"{Frames} frames of the main screen, without drawing");
        Report.Line("without a lesson", alone, alone);
        Report.Line("under the light of one", lit, alone, limit: 2);
        Report.Line("when it is over", after, alone, limit: 1.2);

        // Counted after the first lesson, so that objects which it created once and kept do not
        // look like growth.
        int objects = Count();
        for (int i = 0; i < Lessons; i++)
        {
            Begin();
            game.Run.Step();
            End(game);
        }
        Report.Title($"After {Lessons:N0} lessons, as a share of before");
        Report.Line("objects of the game", Count(), objects, limit: 1, unit: "parts");
    }

    static Cost OfFrames(FreshGame game) => Cost.Of(Turns, Frames, () => game.Run.Step())[0];

    static void Begin() => Tutorials.TryStartTutorialIfReady(BuyFirst.Value);

    /// <summary>
    /// Needs a running lesson. Finishing its only step lets it end, which may take several frames;
    /// StepUntil throws if it is still active after 30 seconds.
    /// </summary>
    static void End(FreshGame game)
    {
        ((IntroTutorial)Tutorials.TutorialInstance!).FinishStep();
        FreshGame.StepUntil(() => !Tutorials.IsTutorialActive);
        game.Run.Step();
    }

    /// <summary>
    /// Inactive components count too, so a lesson that merely hides its objects still raises the
    /// number.
    /// </summary>
    static int Count() => SceneObject.FindAll<Component>(inactive: true).Count;
}
