/*
 * Walks through the exercise tutorial and gives each step just the action or change it waits for.
 * The box, the car and the timer set up before the start are what the later steps are about.
 */
namespace Tests;

public class ExerciseTests : TutorialTest
{
    [Fact]
    public void Each_step_of_the_exercise_tutorial_ends_only_after_the_action_or_change_for_which_the_step_waits()
    {
        Start();
        Mode.UnitBoxManager.SpawnBox(1, BoxQuality.Shop);
        Mode.SlotContentManager.AddUnitToSlot(1, Slots[1]);
        TimerManager.Instance!.Tm.CreateTimer("autoMergeCooldown", 60);
        Assert.True(Tutorials.TryStartTutorialIfReady(Exercises.All.Value));
        Reach("exercise.tap");
        Assert.True(FollowHand());
        Reach("exercise.twins");
        Assert.True(FollowHand());
        Reach("exercise.level");
        Mode.Economy.AddPlayerXP(Mode.Economy.GetPlayerLevelXPRequirement(1));
        Reach("exercise.timer");
        Time.Move(60);
        Reach("exercise.view");
        Mode.MainCanvas.Object.Add(new SceneObject("view") { new ViewStateNotifier { Identifier = Exercises.View } });
        Reach("exercise.box");
        SaveData.AppData.TotalMysteryBoxAdsWatched = 1;
        Until(() => !Tutorials.IsTutorialActive);

        void Reach(string step)
        {
            Until(() =>
            {
                CloseWindow();
                return Tutorial.CurrentStep!.StepName == step;
            });
            // Finding the step is not enough: a second later it must still be the same, or it
            // would have ended without its action. Moving the clock by 60 ends the timer step.
            Advance(1);
            Assert.Equal(step, Tutorial.CurrentStep!.StepName);
        }
    }
}
