namespace Tests;

public class TutorialTests : TutorialTest
{
    static void Teach(UnitorTutorialStepList? intro, Template<ATutorialController> layer)
    {
        ((ATutorialsManager)Tutorials).Object.DestroyNow();
        Scenes.Active.Add(new SceneObject("tutorials") { new UnitorTutorialsManager { TutorialTemplate = layer, IntroTutorial = intro } });
    }

    [Fact]
    public void The_first_lesson_begins_in_the_main_mode_as_soon_as_the_player_sees_it()
    {
        Start();
        Teach(new() { Steps = [new() { StepType = TutorialStepType.WaitUntil }] }, TutorialLayers.Layer);
        Change(GameModes.Event);
        Frame(10);
        Assert.Equal((false, false), (Tutorials.IsIntroTutorialReady, Tutorials.IsTutorialActive));
        Change(GameModes.Main);
        Frame(2);
        Assert.True(Tutorials.IsTutorialActive);
        Assert.False(Tutorials.TryStartIntroTutorialIfReady());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_board_gives_no_hints_of_its_own_unless_the_lesson_lets_it(bool suppresses)
    {
        Start();
        Teach(intro: null, new(() =>
        {
            var layer = (AUnitorTutorialController)TutorialLayers.Layer.Build();
            layer.SuppressHelpHandManager = suppresses;
            return layer;
        }));
        Play(new UnitorTutorialStep { StepType = TutorialStepType.WaitForSeconds, SecondsToWait = 5, BlockRaycasts = false });
        Advance(4);
        Assert.Equal(!suppresses, Mode.HelpHandManager.HelpHand.IsRunning);
        Advance(5);
        Assert.True(Mode.HelpHandManager.HelpHand.IsRunning);
    }

    [Fact]
    public void What_the_player_has_learnt_outlives_the_game()
    {
        var flag = new TutorialFlag { Name = "DiscoTutorialFlag" };
        Start();
        Assert.False(Tutorials.IsTutorialFlagCompleted(flag));
        Tutorials.SetTutorialFlagCompleted(flag, true);
        Restart();
        Start();
        Assert.Equal((true, true), (Tutorials.IsTutorialFlagCompleted(flag), SaveData.AppData.IsTutorialFlagCompleted("Disco")));
    }

    [Fact]
    public void Who_skips_the_first_lesson_does_not_meet_it_again()
    {
        Start();
        Play(new UnitorTutorialStep { StepType = TutorialStepType.WaitUntil });
        Tutorials.TutorialDeactivated.AddListener(() => Log.Add("over"));
        Tutorial.SkipIntroTutorial();
        Assert.Equal((true, "over"), (Tutorials.IsTutorialFlagCompleted(SharedTutorial.IntroTutorialFlag), TakeLog()));
    }

    [Fact]
    public void Lessons_can_be_switched_off_from_afar()
    {
        WriteRemoteValues("""{"disable_tutorials": true}""");
        Start();
        var step = new UnitorTutorialStep { StepType = TutorialStepType.WaitUntil };
        var lesson = new UnitorTutorialStepList { Steps = [step], StartConditions = SharedTutorial.Until(SharedTutorial.IntroTutorialFlag) };
        Assert.False(Tutorials.TryStartTutorialIfReady(lesson));
    }
}
