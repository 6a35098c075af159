using System.Collections;
using System.Diagnostics;

namespace Tests;

/// <summary>Tests the open game while the player uses other programs.</summary>
[Collection(OnScreen.Name), Trait("Needs", "screen")]
public class GameWindowTests : GameTest
{
    /// <summary>
    /// Gives the focus to another program's window, to the game's window and to the other one again. Each time, measures the duration of
    /// the frames, and then turns the mouse wheel over the game.
    /// </summary>
    sealed class FocusWatch(ToyDesktop desktop) : Component, IWheelHandler
    {
        const int Frames = 20, MaxFramesToFocus = 1000, MaxTurns = 20;

        /// <summary>How many notches the wheel is turned at once. They are too fast for a game that reads the mouse once per frame.</summary>
        public const int Notches = 10;

        bool _hasFocus = true;
        float _notches;

        public List<(bool HasFocus, bool IsKeptAwake, double Shortest, double Average, float Notches)> Results { get; } = [];

        public void OnWheel(PointerEvent e) => _notches += e.Wheel;
        protected internal override void OnFocus(bool focused) => _hasFocus = focused;
        protected internal override void OnStarted() => StartRoutine(Measure());

        IEnumerator Measure()
        {
            using var other = Process.Start(new ProcessStartInfo("xev") { RedirectStandardOutput = true })!;
            other.BeginOutputReadLine(); // otherwise xev would hang as soon as its unread output fills the pipe
            // The other window is first, because it takes the focus when it appears, and a slow machine needs a while for that.
            foreach (bool isGame in new[] { false, true, false })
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
                string[] turnWheel = ["mousemove", "--window", "%1", "45", "80", "sleep", "0.2", "click", "--repeat", $"{Notches}", "--delay", "15", "4"];
                float mostNotches = 0;
                for (int turn = 0; turn < MaxTurns && mostNotches < Notches; turn++) // a busy machine can miss some notches
                {
                    _notches = 0;
                    using (var hand = Process.Start("xdotool", ["search", "--name", $"^{Device.ProductName}$", .. turnWheel]))
                        while (!hand.HasExited) yield return null;
                    yield return null;
                    mostNotches = Math.Max(mostNotches, _notches);
                }
                Results.Add((_hasFocus, desktop.IsKeptAwake, seconds.Min(), seconds.Average(), mostNotches));
            }
            other.Kill();
            Run.Quit();
        }
    }

    [Fact]
    public void Without_keyboard_focus_the_game_draws_30_frames_per_second_and_lets_the_monitor_sleep_but_notices_each_turn_of_the_mouse_wheel()
    {
        OnScreen.Require();
        Installed.Require("xdotool");
        Installed.Require("xev");
        using var desktop = new ToyDesktop();
        DesktopBus.Address = desktop.Address;
        Screen.NeverSleeps = true;
        var watch = new FocusWatch(desktop);
        Scenes.Active.Add(new SceneObject("screen", Rect.Fill()) { new Canvas(), new UiRaycaster(), new PointerArea(), watch });
        using (var window = new GameWindow(90, 160)) window.Play(Run);

        Assert.Equal([(false, false), (true, true), (false, false)], watch.Results.Select(result => (result.HasFocus, result.IsKeptAwake)));
        Assert.InRange(watch.Results[0].Average, 1 / 40.0, 10);
        Assert.InRange(watch.Results[1].Shortest, 0, 1 / 40.0);
        Assert.InRange(watch.Results[2].Average, 1 / 40.0, 10);
        Assert.All(watch.Results, result => Assert.Equal(FocusWatch.Notches, result.Notches));
    }

    /// <summary>Ends the game after ten successive frames with the same game time, or after 1,000 frames.</summary>
    sealed class EvenFrameWatch : Component
    {
        const float Tolerance = 1e-5f;

        float _lastSeconds;
        int _equalFrames;

        public bool FoundEvenFrames { get; private set; }

        protected internal override void OnFrame()
        {
            float seconds = Run.Clock.Delta;
            _equalFrames = MathF.Abs(seconds - _lastSeconds) < Tolerance ? _equalFrames + 1 : 0;
            _lastSeconds = seconds;
            FoundEvenFrames |= _equalFrames == 10;
            if (FoundEvenFrames || Run.Clock.Frame == 1000) Run.Quit();
        }
    }

    [Fact]
    public void Game_time_advances_by_the_same_amount_in_each_frame_although_the_game_prepares_frames_at_irregular_moments()
    {
        OnScreen.Require();
        var watch = Scenes.Active.Add(new SceneObject("watch")).Add(new EvenFrameWatch());
        using (var window = new GameWindow(90, 160)) window.Play(Run);

        Assert.True(watch.FoundEvenFrames);
    }

    [Theory]
    [InlineData(60, 60, 60)]
    [InlineData(60, 50, 50)]
    [InlineData(60, 75, 75)]
    [InlineData(60, 144, 72)]
    [InlineData(60, 165, 82.5)]
    [InlineData(60, 240, 60)]
    [InlineData(60, 59, 60)] // 59.94 on Windows
    [InlineData(60, 84, 85)]
    [InlineData(60, 119, 60)]
    [InlineData(60, 143, 72)]
    [InlineData(60, 164, 82.5)]
    [InlineData(60, 23, 24)] // 23.976 on Windows
    [InlineData(60, 22, 60)] // a virtual monitor
    [InlineData(60, 0, 60)]
    [InlineData(60, 1, 60)]
    [InlineData(30, 60, 30)]
    [InlineData(30, 75, 25)]
    [InlineData(30, 143, 28.8)]
    [InlineData(30, 0, 30)]
    public void Each_frame_is_shown_for_a_whole_number_of_refreshes_of_the_monitor(int wished, int refreshRate, double frameRate) =>
        Assert.Equal(frameRate, 1 / MonitorRate.GetFrameSeconds(wished, refreshRate), 6);
}
