/*
 * Tests the tutorials manager as a whole: when the intro starts by itself, how a tutorial affects
 * the help hand, how completion flags are saved, and how tutorials are skipped or disabled. Tests
 * that need their own intro or layer swap the manager with ReplaceTutorials after Start, and the
 * others use the one that the game has created. The WaitUntil steps have no wait object, so they
 * keep a tutorial active until something else ends it.
 */
namespace Tests;

public class TutorialTests : TutorialTest
{
    /// <summary>
    /// The old manager is destroyed at once, before the new one is added, so that the two never
    /// exist side by side. A null intro leaves no intro tutorial that could interfere with the
    /// test.
    /// </summary>
    static void ReplaceTutorials(UnitorTutorialStepList? intro, Template<ATutorialController> layer)
    {
        ((ATutorialsManager)Tutorials).Object.DestroyNow();
        Scenes.Active.Add(new SceneObject("tutorials") { new UnitorTutorialsManager { TutorialTemplate = layer, IntroTutorial = intro } });
    }

    [Fact]
    public void The_intro_tutorial_starts_by_itself_but_only_in_the_main_game_mode()
    {
        Start();
        ReplaceTutorials(new() { Steps = [new() { StepType = TutorialStepType.WaitUntil }] }, TutorialLayers.Layer);
        // The mode changes before the test lets frames pass, or the new intro could start in the
        // main mode right away.
        Change(GameModes.Event);
        Frame(10);
        Assert.Equal((false, false), (Tutorials.IsIntroTutorialReady, Tutorials.IsTutorialActive));
        Change(GameModes.Main);
        Frame(2);
        Assert.True(Tutorials.IsTutorialActive);
        // A second start is refused while the tutorial is running.
        Assert.False(Tutorials.TryStartIntroTutorialIfReady());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tutorial_can_hide_the_help_hand_of_the_board_until_the_tutorial_ends(bool suppresses)
    {
        Start();
        // The template wraps the normal layer and sets the option on each layer it builds, because
        // the layer is built only when a tutorial needs it.
        ReplaceTutorials(intro: null, new(() =>
        {
            var layer = (AUnitorTutorialController)TutorialLayers.Layer.Build();
            layer.SuppressHelpHandManager = suppresses;
            return layer;
        }));
        Play(new UnitorTutorialStep { StepType = TutorialStepType.WaitForSeconds, SecondsToWait = 5, BlockRaycasts = false });
        // After four seconds the step of five seconds is still running; after nine it is over and
        // the hand must be back in both cases.
        Advance(4);
        Assert.Equal(!suppresses, Mode.HelpHandManager.HelpHand.IsRunning);
        Advance(5);
        Assert.True(Mode.HelpHandManager.HelpHand.IsRunning);
    }

    [Fact]
    public void Completed_tutorials_are_still_marked_as_completed_after_a_restart()
    {
        var flag = new TutorialFlag { Name = "DiscoTutorialFlag" };
        Start();
        Assert.False(Tutorials.IsTutorialFlagCompleted(flag));
        Tutorials.SetTutorialFlagCompleted(flag, true);
        Restart();
        Start();
        // The flag is read in two ways: through the manager by its full name, and from the saved
        // data by the name without its "TutorialFlag" ending.
        Assert.Equal((true, true), (Tutorials.IsTutorialFlagCompleted(flag), SaveData.AppData.IsTutorialFlagCompleted("Disco")));
    }

    [Fact]
    public void Skipping_the_intro_tutorial_ends_it_and_marks_it_as_completed()
    {
        Start();
        // The flag is set although this is not the intro's own list of steps, because
        // SkipIntroTutorial acts on whichever tutorial is playing.
        Play(new UnitorTutorialStep { StepType = TutorialStepType.WaitUntil });
        Tutorials.TutorialDeactivated.AddListener(() => Log.Add("over"));
        Tutorial.SkipIntroTutorial();
        Assert.Equal((true, "over"), (Tutorials.IsTutorialFlagCompleted(SharedTutorial.IntroTutorialFlag), TakeLog()));
    }

    [Fact]
    public void A_remote_value_can_disable_the_tutorials()
    {
        // The value has to be in place before the game starts.
        WriteRemoteValues("""{"disable_tutorials": true}""");
        Start();
        var step = new UnitorTutorialStep { StepType = TutorialStepType.WaitUntil };
        // Unlike the lists that Play creates, this one has a start condition, which is tied to the
        // flag of the intro tutorial.
        var tutorial = new UnitorTutorialStepList { Steps = [step], StartConditions = SharedTutorial.Until(SharedTutorial.IntroTutorialFlag) };
        Assert.False(Tutorials.TryStartTutorialIfReady(tutorial));
    }
}
