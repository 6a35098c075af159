namespace Tests;

/// <summary>Skips tests that need other programs than the .NET SDK if these programs are not installed.</summary>
static class Installed
{
    /// <summary>Skips the running test if one of these programs is not installed, and names that program.</summary>
    public static void Require(params ReadOnlySpan<string> programs)
    {
        string[] folders = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator);
        foreach (string program in programs)
            Assert.SkipUnless(folders.Any(folder => File.Exists(Path.Combine(folder, program))), $"There is no {program}.");
    }
}
