namespace Tests;

/// <summary>A lesson waits until the player has nothing else to do.</summary>
public class TutorialTriggerTests : TutorialTest
{
    UnitorTutorialStartTrigger _trigger = null!;

    static Button TapControl => SceneObject.FindFirst<LevelUpPopUp>()!.GetInChildren<Button>(inactive: true)!;

    void Begin()
    {
        Start();
        _trigger = new() { TutorialPreset = new UnitorTutorialStepList { Steps = [new() { StepType = TutorialStepType.WaitUntil }] } };
        SceneObject.FindFirst<MainScreenController>()!.Object.Add(new SceneObject("trigger") { _trigger });
        Frame();
    }

    [Fact]
    public void All_levels_are_celebrated_first()
    {
        Begin();
        Mode.Economy.AddPlayerXP(Mode.Economy.GetPlayerLevelXPRequirement(1) + Mode.Economy.GetPlayerLevelXPRequirement(2));
        _trigger.TryStartTutorial();
        for (int level = 2; level <= 3; level++)
        {
            Until(() => TapControl.CanBePressed);
            Assert.False(Tutorials.IsTutorialActive);
            Tap(TapControl);
        }
        Until(() => Tutorials.IsTutorialActive);
        Assert.Equal(3, Mode.Economy.LastPlayerLevelRewardedFor);
    }

    [Theory]
    [InlineData("nothing", true)]
    [InlineData("out of sight", false)]
    [InlineData("a pop-up", false)]
    [InlineData("gone", false)]
    public void What_the_player_does_not_see_begins_later(string obstacle, bool begins)
    {
        Begin();
        var popUp = new WaitingSequenceAction();
        if (obstacle == "a pop-up") AGame.Service<ISequencer>()!.Append(popUp);
        if (obstacle == "out of sight") _trigger.Object.Active = false;
        _trigger.TryStartTutorial();
        if (obstacle == "gone") _trigger.Object.Destroy();
        Frame(5);
        Assert.Equal(begins, Tutorials.IsTutorialActive);

        popUp.IsFinished = true;
        if (obstacle != "gone") _trigger.Object.Active = true;
        Frame(5);
        Assert.Equal(obstacle != "gone", Tutorials.IsTutorialActive);
    }

    /// <summary>A lesson that came between would take the release.</summary>
    [Fact]
    public void A_press_that_has_begun_counts()
    {
        Start();
        _trigger = new()
        {
            TutorialPreset = new UnitorTutorialStepList
            {
                Steps = [new() { StepType = TutorialStepType.ClickButton, ClickTarget = new Find(() => Buying), BlockRaycasts = false }],
            },
        };
        SceneObject.FindFirst<MainScreenController>()!.Object.Add(new SceneObject("trigger") { _trigger });
        var position = MiddleOf(Buying);
        Pointer.Feed(position, isDown: true);
        Frame();
        _trigger.TryStartTutorial();
        Frame(10);
        Pointer.Feed(position, isDown: false);
        Frame();
        Assert.Single(Slots, slot => slot.Content.OrNull() != null);
        Until(() => Tutorials.IsTutorialActive);
    }
}
