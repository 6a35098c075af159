/*
 * Builds a smaller variant of the game in a separate folder and returns the path of its
 * executable. Build copies the sources, deletes the event worlds with their art and the gallery
 * files that refer to a world, and compiles the content project into a copy of the running
 * program. Deletions happen only inside the copy, so the sources it starts from stay as they are.
 */
using System.Diagnostics;
using Engine;
using Game.Meta.Events;

namespace Benchmarks;

/// <summary>This program once more, with a game from which the worlds of all events were deleted.</summary>
static class IslandAlone
{
    /// <param name="copy">An empty folder for all of it.</param>
    /// <returns>The program.</returns>
    public static string Build(string copy)
    {
        // Climbs from the program's folder until a folder contains Game.slnx. If none does, the
        // path becomes null above the root and Path.Combine throws.
        string built = AppContext.BaseDirectory, home = built;
        while (!File.Exists(Path.Combine(home, "Game.slnx"))) home = Path.GetDirectoryName(home)!;
        foreach (string file in Directory.EnumerateFiles(home)) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        foreach (string room in (string[])["engine", "framework", "game", "content", "tools"]) Copy(Path.Combine(home, room), Path.Combine(copy, room));

        string content = Path.Combine(copy, "content"), program = Path.Combine(copy, "program");
        // The event definitions are read from the assets of a running game. Distinct is needed
        // because skins can share a set, and deleting the same folder twice would throw.
        using (new FreshGame())
            foreach (string set in Assets.All<EventDefinition>().SelectMany(definition => ModeCost.SetsOf(definition.GameModeSkin)).Distinct())
                if (set.StartsWith("worlds/", StringComparison.Ordinal)) Directory.Delete(Path.Combine(content, "art", set), recursive: true);
        foreach (string world in Directory.GetDirectories(Path.Combine(content, "worlds")))
            if (Path.GetFileName(world) != "island") Directory.Delete(world, recursive: true);
        foreach (string exhibit in Directory.GetFiles(Path.Combine(content, "gallery"))) // one that borrows from a world goes with it
            if (File.ReadAllText(exhibit).Contains("using Content.Worlds.")) File.Delete(exhibit);

        Copy(built, program);
        // Art copied along with the program would otherwise remain beside what the build writes,
        // including that of the deleted worlds.
        Directory.Delete(Path.Combine(program, "art"), recursive: true);
        using var build = Process.Start("dotnet", ["build", content, "-c", "Release", "-v", "q", "-o", program]);
        build.WaitForExit();
        if (build.ExitCode != 0) throw new InvalidOperationException("The game cannot be built without its events.");
        return Path.Combine(program, Path.GetFileName(Environment.ProcessPath!));
    }

    /// <summary>Without what was built in it.</summary>
    static void Copy(string from, string to)
    {
        // Only subfolders are checked for the names bin and obj, not the starting folder, so a
        // program that itself lies under bin can be copied. File.Copy does not overwrite, so the
        // target must not contain these files yet.
        Directory.CreateDirectory(to);
        foreach (string file in Directory.EnumerateFiles(from)) File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
        foreach (string folder in Directory.EnumerateDirectories(from))
            if (Path.GetFileName(folder) is not ("bin" or "obj")) Copy(folder, Path.Combine(to, Path.GetFileName(folder)));
    }
}
