using System.Collections;

namespace Tests;

/// <summary>Pausing, sleeping and the way out.</summary>
public class LeavingTests : GameTest
{
    readonly Probe _probe;

    public LeavingTests()
    {
        _probe = Scenes.Active.Add(new SceneObject("a") { new Probe("a", Log) }).Get<Probe>()!;
        _probe.StartRoutine(SaveEachFrame());
        Step(minimised: false);
        _probe.Enabled = false; // hears of it all the same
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
    public void Minimised_it_ends_the_frame_and_then_stands_still()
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
    public void An_hour_of_sleep_is_a_pause_from_the_last_frame_on_and_so_is_a_clock_that_is_set_back(int minutes)
    {
        var (before, now) = (Run.Clock.UtcNow, Run.Clock.UnscaledNow);
        _probe.Also = said => Log.Add($"{(Run.Clock.UtcNow - before).TotalMinutes:0}");
        Step(minimised: false, seconds: 60 * minutes);
        Assert.Equal($"a.paused 0 save a.resumed {minutes} save", TakeLog());
        Assert.InRange(Run.Clock.UnscaledNow - now, 0, 0.1); // the game was away, it did not stall
        Step(minimised: false);
        Assert.Equal("save", TakeLog());
    }

    [Theory, InlineData(false, "a.paused save a.quit save a.destroyed"), InlineData(true, "save a.quit save a.destroyed")]
    public void Leaving_saves_twice_before_all_ends(bool minimised, string hooks)
    {
        if (minimised) Step(minimised: true);
        TakeLog();
        Run.ShutDown();
        Assert.Equal(hooks, TakeLog());
    }
}
