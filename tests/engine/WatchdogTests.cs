namespace Tests;

public class WatchdogTests : GameTest
{
    /// <summary>A letter for each second (s), frame (f), and change to and from a pause (p, r).</summary>
    [Theory]
    [InlineData("fssss", 0)]
    [InlineData("fsssss", 1)]
    [InlineData("fsssssssssss", 1)] // once for each stall
    [InlineData("fssssfssss", 0)]
    [InlineData("fsssssfsssss", 2)]
    [InlineData("ssssssssss", 0)] // a slow start
    [InlineData("fssspssssssssssrfssss", 0)]
    public void A_warning_tells_that_the_game_stood_still(string course, int warnings)
    {
        int heard = 0;
        foreach (char what in course)
            switch (what)
            {
                case 's': HangWatchdog.CountSecond(); break;
                case 'p' or 'r': Run.Step(0.1f, minimised: what == 'p'); break;
                default: Hear(); break;
            }
        Hear();
        Assert.Equal(warnings, GameLog.LastLines.Count(line => line.Contains("stood still for 5 seconds")));
        Assert.Equal(warnings, heard);

        void Hear()
        {
            if (HangWatchdog.GetReport() == null) return;
            HangWatchdog.ReportSent();
            heard++;
        }
    }
}
