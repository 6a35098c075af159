namespace Tests;

public class WatchdogTests : GameTest
{
    /// <summary>
    /// Each letter of <paramref name="steps"/> stands for an event: s lets a second pass, f runs a frame, p pauses the game and r resumes
    /// it.
    /// </summary>
    [Theory]
    [InlineData("fssss", 0)]
    [InlineData("fsssss", 1)]
    [InlineData("fsssssssssss", 1)] // only one warning for each hang
    [InlineData("fssssfssss", 0)]
    [InlineData("fsssssfsssss", 2)]
    [InlineData("ssssssssss", 0)] // ten seconds (s) before the first frame do not count as a hang
    [InlineData("fssspssssssssssrfssss", 0)]
    public void A_warning_is_logged_each_time_the_game_hangs_for_five_seconds(string steps, int warnings)
    {
        int reports = 0;
        foreach (char step in steps)
            switch (step)
            {
                case 's': HangWatchdog.CountSecond(); break;
                case 'p' or 'r': Run.Step(0.1f, minimised: step == 'p'); break;
                default: RunFrame(); break;
            }
        RunFrame();
        Assert.Equal(warnings, GameLog.LastLines.Count(line => line.Contains("stood still for 5 seconds")));
        Assert.Equal(warnings, reports);

        void RunFrame()
        {
            if (HangWatchdog.GetReport() == null) return;
            HangWatchdog.ReportSent();
            reports++;
        }
    }
}
