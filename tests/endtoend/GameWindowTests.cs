using System.Collections;
using System.Diagnostics;

namespace Tests;

/// <summary>Tests how much the open game burdens the computer while the player uses other programs.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class GameWindowTests : GameTest
{
    /// <summary>
    /// Gives the focus to the game's window, to another program's window and to the game again, and measures the duration of the frames
    /// each time.
    /// </summary>
    sealed class FocusWatch(ToyDesktop desktop) : Component
    {
        const int Frames = 20, MaxFramesToFocus = 1000;

        bool _hasFocus = true;

        public List<(bool HasFocus, bool IsKeptAwake, double Shortest, double Average)> Results { get; } = [];

        protected internal override void OnFocus(bool focused) => _hasFocus = focused;
        protected internal override void OnStarted() => StartRoutine(Measure());

        IEnumerator Measure()
        {
            using var other = Process.Start(new ProcessStartInfo("xev") { RedirectStandardOutput = true })!;
            other.BeginOutputReadLine(); // otherwise xev would hang as soon as its unread output fills the pipe
            foreach (bool isGame in new[] { true, false, true })
            {
                yield return null; // the window is only visible after the first frame
                string title = isGame ? Device.ProductName : "Event Tester";
                Process.Start("xdotool", ["search", "--sync", "--onlyvisible", "--name", $"^{title}$", "windowfocus"]).WaitForExit();
                for (int i = 0; i < MaxFramesToFocus && _hasFocus != isGame; i++) yield return null;
                yield return null;
                List<double> seconds = [];
                for (int i = 0; i < Frames; i++)
                {
                    long began = Stopwatch.GetTimestamp();
                    yield return null;
                    seconds.Add(Stopwatch.GetElapsedTime(began).TotalSeconds);
                }
                Results.Add((_hasFocus, desktop.IsKeptAwake, seconds.Min(), seconds.Average()));
            }
            other.Kill();
            Run.Quit();
        }
    }

    [Fact]
    public void Without_keyboard_focus_the_game_draws_30_frames_per_second_and_lets_the_monitor_sleep()
    {
        OnScreen.Require();
        Installed.Require("xdotool");
        Installed.Require("xev");
        using var desktop = new ToyDesktop();
        DesktopBus.Address = desktop.Address;
        Screen.NeverSleeps = true;
        var watch = Scenes.Active.Add(new SceneObject("watch") { new FocusWatch(desktop) }).Get<FocusWatch>()!;
        using (var window = new GameWindow(90, 160)) window.Play(Run);

        Assert.Equal([(true, true), (false, false), (true, true)], watch.Results.Select(result => (result.HasFocus, result.IsKeptAwake)));
        Assert.InRange(watch.Results[1].Average, 1 / 40.0, 10);
        Assert.InRange(watch.Results[2].Shortest, 0, 1 / 40.0);
    }
}
