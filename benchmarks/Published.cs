using System.Diagnostics;

namespace Benchmarks;

/// <summary>This program compiled ahead, and once more without the worlds of all events.</summary>
static class Published
{
    static readonly string[] Ahead = ["-c", "Release", "-v", "q", "--ucr", "-p:PublishReadyToRun=true", "-o"];

    static string Home
    {
        get
        {
            string home = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(home, "Game.slnx"))) home = Path.GetDirectoryName(home)!;
            return home;
        }
    }

    /// <summary>In one piece, as players get theirs. It starts a tenth sooner, but no library can take the place of another.</summary>
    /// <param name="folder">A new one.</param>
    /// <returns>The program.</returns>
    public static string ForPlayers(string folder)
    {
        // Built apart: the other kind would take what is left of this one.
        Publish(Path.Combine(Home, "benchmarks"), folder, "--self-contained", "-p:PublishReadyToRunComposite=true", "--artifacts-path", folder + "-built");
        return ProgramIn(folder);
    }

    /// <param name="folder">A new one.</param>
    /// <returns>The program.</returns>
    public static string Whole(string folder)
    {
        Publish(Path.Combine(Home, "benchmarks"), folder, "--self-contained");
        return ProgramIn(folder);
    }

    /// <param name="whole">The program with everything.</param>
    /// <param name="folder">A new one.</param>
    /// <returns>The program.</returns>
    public static string IslandAlone(string whole, string folder)
    {
        string source = folder + "-source", content = Path.Combine(source, "content");
        Directory.CreateDirectory(source);
        foreach (string file in Directory.EnumerateFiles(Home)) File.Copy(file, Path.Combine(source, Path.GetFileName(file)));
        foreach (string room in (string[])["engine", "framework", "game", "content", "tools"]) Copy(Path.Combine(Home, room), Path.Combine(source, room));

        using (new FreshGame())
            foreach (string set in Assets.All<EventDefinition>().SelectMany(definition => ModeCost.SetsOf(definition.GameModeSkin)).Distinct())
                if (set.StartsWith("worlds/", StringComparison.Ordinal)) Directory.Delete(Path.Combine(content, "art", set), recursive: true);
        foreach (string world in Directory.GetDirectories(Path.Combine(content, "worlds")))
            if (Path.GetFileName(world) != "island") Directory.Delete(world, recursive: true);

        Copy(Path.GetDirectoryName(whole)!, folder);
        Directory.Delete(Path.Combine(folder, "art"), recursive: true);
        Publish(content, folder, "--no-self-contained");
        return ProgramIn(folder);
    }

    static string ProgramIn(string folder) => Path.Combine(folder, Path.GetFileName(Environment.ProcessPath!));

    static void Publish(string project, string folder, params string[] options)
    {
        using var publish = Process.Start("dotnet", ["publish", project, .. Ahead, folder, .. options]);
        publish.WaitForExit();
        if (publish.ExitCode != 0) throw new InvalidOperationException($"{project} cannot be published.");
    }

    /// <summary>Without what was built in it.</summary>
    static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (string file in Directory.EnumerateFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
        foreach (string folder in Directory.EnumerateDirectories(from))
            if (Path.GetFileName(folder) is not ("bin" or "obj")) Copy(folder, Path.Combine(to, Path.GetFileName(folder)));
    }
}
