/*
 * Puts a start trigger into the main screen, asks it to start a tutorial while something stands in
 * the way, and checks when the tutorial really begins. TryStartTutorial is a request that can stay
 * pending: the tutorial starts in a later frame, once pop-ups, a hidden view or a pressed button
 * no longer prevent it. Each test creates its own trigger after Start, because the trigger has to
 * be added to a screen that exists.
 */
namespace Tests;

/// <summary>Tests that a tutorial starts only when nothing else needs the player's attention.</summary>
public class TutorialTriggerTests : TutorialTest
{
    UnitorTutorialStartTrigger _trigger = null!;

    void Begin()
    {
        Start();
        _trigger = new() { TutorialPreset = new UnitorTutorialStepList { Steps = [new() { StepType = TutorialStepType.WaitUntil }] } };
        SceneObject.FindFirst<MainScreenController>()!.Object.Add(new SceneObject("trigger") { _trigger });
        Frame();
    }

    [Fact]
    public void A_tutorial_starts_only_after_the_pop_ups_of_all_new_player_levels()
    {
        Begin();
        // The experience for levels 1 and 2 together lifts the player to level 3, which queues two
        // pop-ups, one for level 2 and one for level 3.
        Mode.Economy.AddPlayerXP(Mode.Economy.GetPlayerLevelXPRequirement(1) + Mode.Economy.GetPlayerLevelXPRequirement(2));
        _trigger.TryStartTutorial();
        for (int level = 2; level <= 3; level++)
        {
            Until(() => LevelUpButton.CanBePressed);
            // This is checked before each tap, so a tutorial that slipped in between the two
            // pop-ups would be noticed.
            Assert.False(Tutorials.IsTutorialActive);
            Tap(LevelUpButton);
        }
        Until(() => Tutorials.IsTutorialActive);
        Assert.Equal(3, Mode.Economy.LastPlayerLevelRewardedFor);
    }

    [Theory]
    [InlineData("nothing", true)]
    [InlineData("out of sight", false)]
    [InlineData("a pop-up", false)]
    [InlineData("gone", false)]
    public void A_tutorial_does_not_start_while_the_view_that_triggers_the_tutorial_is_hidden_or_a_pop_up_is_open(string obstacle, bool begins)
    {
        Begin();
        var popUp = new WaitingSequenceAction();
        // The action occupies the sequencer like an open pop-up until IsFinished is set.
        if (obstacle == "a pop-up") AGame.Service<ISequencer>()!.Append(popUp);
        if (obstacle == "out of sight") _trigger.Object.Active = false;
        _trigger.TryStartTutorial();
        // The trigger is destroyed only after the request, so a pending request has to lapse
        // together with its view.
        if (obstacle == "gone") _trigger.Object.Destroy();
        Frame(5);
        Assert.Equal(begins, Tutorials.IsTutorialActive);

        // Now the obstacle is removed. The pending request must take effect without a second call,
        // except for the destroyed trigger, which cannot be shown again.
        popUp.IsFinished = true;
        if (obstacle != "gone") _trigger.Object.Active = true;
        Frame(5);
        Assert.Equal(obstacle != "gone", Tutorials.IsTutorialActive);
    }

    /// <summary>If a tutorial started between the press and the release of the mouse button, the player's click would be lost.</summary>
    [Fact]
    public void A_tutorial_does_not_start_while_the_player_presses_a_button()
    {
        Start();
        // Begin is not used because this tutorial has to point at the very button that the player
        // is pressing.
        _trigger = new()
        {
            TutorialPreset = new UnitorTutorialStepList
            {
                Steps = [new() { StepType = TutorialStepType.ClickButton, ClickTarget = new Find(() => BuyButton), BlockRaycasts = false }],
            },
        };
        SceneObject.FindFirst<MainScreenController>()!.Object.Add(new SceneObject("trigger") { _trigger });
        var position = MiddleOf(BuyButton);
        Pointer.Feed(position, isDown: true);
        Frame();
        _trigger.TryStartTutorial();
        // The button stays down for ten frames, which would be time enough for the tutorial to
        // start.
        Frame(10);
        Pointer.Feed(position, isDown: false);
        Frame();
        // One filled slot shows that the click was not lost. Only then may the tutorial begin.
        Assert.Single(Slots, slot => slot.Content.OrNull() != null);
        Until(() => Tutorials.IsTutorialActive);
    }
}
