using System.Diagnostics;

namespace Benchmarks;

/// <summary>Publishes several versions of the benchmark program, to compare how fast they start.</summary>
static class Published
{
    static readonly string[] CommonOptions = ["-c", "Release", "-v", "q", "--ucr", "-p:PublishReadyToRun=true", "-o"];

    static string RepositoryFolder
    {
        get
        {
            string folder = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(folder, "Game.slnx"))) folder = Path.GetDirectoryName(folder)!;
            return folder;
        }
    }

    /// <summary>
    /// Publishes the benchmark program. Program and libraries are compiled together for a faster start, as in the released game.
    /// </summary>
    /// <param name="folder">The new folder for the published program.</param>
    /// <returns>The path of the published executable.</returns>
    public static string ForPlayers(string folder)
    {
        // Puts the intermediate files of this build into a separate folder, so that the next builds do not reuse them.
        Publish(
            Path.Combine(RepositoryFolder, "benchmarks"), folder, "--self-contained", "-p:PublishReadyToRunComposite=true",
            "--artifacts-path", folder + "-built");
        return ProgramIn(folder);
    }

    /// <summary>
    /// Publishes the benchmark program as separate libraries, so that <see cref="WithoutEvents"/> can replace some of them.
    /// </summary>
    /// <param name="folder">The new folder for the published program.</param>
    /// <returns>The path of the published executable.</returns>
    public static string WithEvents(string folder)
    {
        Publish(Path.Combine(RepositoryFolder, "benchmarks"), folder, "--self-contained");
        return ProgramIn(folder);
    }

    /// <summary>Publishes the benchmark program without the game modes of the events: their code and images are left out.</summary>
    /// <param name="withEvents">The path of the executable that <see cref="WithEvents"/> has returned.</param>
    /// <param name="folder">The new folder for the program without events.</param>
    /// <returns>The path of the published executable.</returns>
    public static string WithoutEvents(string withEvents, string folder)
    {
        string source = folder + "-source", content = Path.Combine(source, "content");
        Directory.CreateDirectory(source);
        foreach (string file in Directory.EnumerateFiles(RepositoryFolder)) File.Copy(file, Path.Combine(source, Path.GetFileName(file)));
        foreach (string project in (string[])["engine", "framework", "game", "content", "tools"])
            Copy(Path.Combine(RepositoryFolder, project), Path.Combine(source, project));

        using (new FreshGame())
            foreach (string set in Assets.All<EventDefinition>().SelectMany(definition => ModeCost.SetsOf(definition.GameModeSkin)).Distinct())
                if (set.StartsWith("worlds/", StringComparison.Ordinal)) Directory.Delete(Path.Combine(content, "art", set), recursive: true);
        foreach (string world in Directory.GetDirectories(Path.Combine(content, "worlds")))
            if (Path.GetFileName(world) != "island") Directory.Delete(world, recursive: true);

        Copy(Path.GetDirectoryName(withEvents)!, folder);
        Directory.Delete(Path.Combine(folder, "art"), recursive: true);
        Publish(content, folder, "--no-self-contained");
        return ProgramIn(folder);
    }

    static string ProgramIn(string folder) => Path.Combine(folder, Path.GetFileName(Environment.ProcessPath!));

    static void Publish(string project, string folder, params string[] options)
    {
        using var publish = Process.Start("dotnet", ["publish", project, .. CommonOptions, folder, .. options]);
        publish.WaitForExit();
        if (publish.ExitCode != 0) throw new InvalidOperationException($"{project} cannot be published.");
    }

    /// <summary>Copies a folder, but not the "bin" and "obj" folders in it.</summary>
    static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.EnumerateFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
        foreach (string folder in Directory.EnumerateDirectories(from))
            if (Path.GetFileName(folder) is not ("bin" or "obj")) Copy(folder, Path.Combine(to, Path.GetFileName(folder)));
    }
}
