namespace Tests;

/// <summary>
/// The collection of all tests that open a window in the test process. They run one by one after all other tests, since a process can have
/// only one window at a time. <c>dotnet test --filter Needs!=screen</c> leaves them out. A virtual X server must run with <c>-noreset</c>,
/// or it resets when a window closes.
/// </summary>
[CollectionDefinition(Name, DisableParallelization = true)]
public class OnScreen
{
    public const string Name = "on screen";

    /// <summary>Skips the running test if it cannot open a window.</summary>
    public static void Require()
    {
        Assert.SkipWhen(OperatingSystem.IsMacOS(), "On macOS, only the first thread of a program can open a window, and tests run on others.");
        Assert.SkipWhen(
            OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")), "There is no display.");
    }

    /// <summary>Skips the running test if a program is missing that is needed to play the game on a virtual screen.</summary>
    public static void RequireHand() => Installed.Require("Xvfb", "openbox", "xdotool");
}
