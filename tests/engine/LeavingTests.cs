using System.Collections;

namespace Tests;

/// <summary>Tests how the game pauses when it is minimised or the computer sleeps, and how it ends.</summary>
public class LeavingTests : GameTest
{
    readonly Probe _probe;

    public LeavingTests()
    {
        _probe = Scenes.Active.Add(new SceneObject("a") { new Probe("a", Log) }).Get<Probe>()!;
        _probe.StartRoutine(SaveEachFrame());
        Step(minimised: false);
        _probe.Enabled = false; // disabled components are notified of pauses and of the end of the game, too
        TakeLog();
    }

    IEnumerator SaveEachFrame()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            Log.Add("save");
        }
    }

    void Step(bool minimised, double seconds = 0.1)
    {
        Time.Move(seconds);
        Run.Step((float)seconds, minimised);
    }

    [Fact]
    public void A_minimised_game_runs_one_more_frame_and_then_pauses_until_it_is_restored()
    {
        double now = Run.Clock.Now;
        Step(minimised: true);
        Step(minimised: true);
        Step(minimised: true);
        Assert.Equal("a.paused save", TakeLog());
        Step(minimised: false);
        Assert.Equal("a.resumed save", TakeLog());
        Assert.Equal(0.2, Run.Clock.Now - now, 3);
        Run.SetFocus(false);
        Run.SetFocus(true);
        Assert.Equal("a.unfocused a.focused", TakeLog());
    }

    [Theory, InlineData(60), InlineData(-60)]
    public void If_the_computer_slept_or_the_clock_was_set_back_components_are_afterwards_notified_of_a_pause_and_its_end(int minutes)
    {
        var (before, now) = (Run.Clock.UtcNow, Run.Clock.UnscaledNow);
        _probe.Also = said => Log.Add($"{(Run.Clock.UtcNow - before).TotalMinutes:0}");
        Step(minimised: false, seconds: 60 * minutes);
        Assert.Equal($"a.paused 0 save a.resumed {minutes} save", TakeLog());
        Assert.InRange(Run.Clock.UnscaledNow - now, 0, 0.1); // the change of the system clock by an hour does not count as the duration of a frame
        Step(minimised: false);
        Assert.Equal("save", TakeLog());
    }

    [Theory, InlineData(false, "a.paused save a.quit save a.destroyed"), InlineData(true, "save a.quit save a.destroyed")]
    public void When_the_game_is_closed_all_changes_are_saved_before_and_after_OnQuit_and_then_all_objects_are_destroyed(bool minimised, string hooks)
    {
        if (minimised) Step(minimised: true);
        TakeLog();
        Run.ShutDown();
        Assert.Equal(hooks, TakeLog());
    }
}
