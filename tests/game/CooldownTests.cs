/*
 * Runs short scripts of requests, waits and pauses against a new CooldownTimer and compares the
 * seconds left at the end.
 */
using System.Globalization;

namespace Tests;

public class CooldownTests : GameTest
{
    /// <summary>
    /// In <paramref name="steps"/>, 90 requests a cooldown of 90 seconds, +30 lets 30 seconds pass, "(" pauses the cooldown, and ")"
    /// resumes it.
    /// </summary>
    [Theory]
    [InlineData("90 +30 30", 60.0)]
    [InlineData("90 +30 120", 120.0)]
    [InlineData("90 +30 ( ( +100 )", null)]
    [InlineData("90 +30 ( ( +100 ) )", 60.0)]
    [InlineData("20 +10 ( 30 5 )", 30.0)]
    [InlineData("( )", null)]
    [InlineData("( 5 )", 5.0)]
    [InlineData("10 +20 ( +5 )", 0.0)]
    public void CooldownTimer_never_replaces_a_cooldown_with_a_shorter_one_and_resumes_only_when_all_pauses_have_ended(string steps, double? left)
    {
        var timer = new CooldownTimer();
        // The timer has to count the seconds given to Frame even with the clock scale at 0.
        Run.Clock.Scale = 0;
        foreach (string step in steps.Split(' '))
        {
            if (step is "(" or ")") timer.SetPaused(step == "(");
            else if (step[0] == '+') Frame(int.Parse(step, CultureInfo.InvariantCulture), seconds: 1);
            else timer.SetUnlessAlreadyLonger(int.Parse(step, CultureInfo.InvariantCulture));
        }
        // Null means paused or without any cooldown and is not expired. A cooldown that has run
        // out stays at 0, as 10 does after +20.
        Assert.Equal((left, left == 0), (timer.GetSecondsRemaining(), timer.IsExpired));
    }
}
