namespace Tests;

/// <summary>
/// For tests that need a screen. They run one by one after all others, since a process can have one window at a time, and their trait
/// leaves them out: <c>dotnet test --filter Needs!=screen</c>. A virtual screen must not reset itself when a window closes.
/// </summary>
[CollectionDefinition(Name, DisableParallelization = true)]
public class OnScreen
{
    public const string Name = "on screen";

    /// <summary>Skips the test, and says so, where there is no display.</summary>
    public static void Require() => Assert.SkipWhen(
        OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY")), "There is no display.");

    /// <summary>Skips the test where nobody can play the real program on a virtual screen.</summary>
    public static void RequireHand() => Installed.Require("Xvfb", "openbox", "xdotool");
}
