namespace Tests;

/// <summary>What some tests need beside the SDK. On Windows and macOS they are skipped as well.</summary>
static class Installed
{
    /// <summary>Skips the test, and says so, where one of the programs is missing.</summary>
    public static void Require(params ReadOnlySpan<string> programs)
    {
        string[] folders = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator);
        foreach (string program in programs)
            Assert.SkipUnless(folders.Any(folder => File.Exists(Path.Combine(folder, program))), $"There is no {program}.");
    }
}
