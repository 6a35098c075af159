namespace Tests;

/// <summary>Skips tests that need other programs than the .NET SDK, or special files of Linux, if these are missing.</summary>
static class Installed
{
    /// <summary>
    /// Skips the running test if one of these programs is not installed, and names that program. Also skips it if the system is not Linux:
    /// macOS can have the same programs, but the tests could not use them there.
    /// </summary>
    /// <param name="programs">The names of programs, or full paths of other files and folders.</param>
    public static void Require(params ReadOnlySpan<string> programs)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "This test needs Linux.");
        string[] folders = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator);
        foreach (string program in programs)
            Assert.SkipUnless(folders.Any(folder => Path.Exists(Path.Combine(folder, program))), $"There is no {program}.");
    }

    /// <summary>Creates a symbolic link to a file or folder of the system. Skips the running test if it does not exist.</summary>
    public static FileSystemInfo Link(string path, string target)
    {
        Require(target);
        return File.CreateSymbolicLink(path, target);
    }
}
