using System.Diagnostics;

namespace Tests;

/// <summary>A copy of the built game, from which a test can remove files.</summary>
sealed class ProgramCopy : IDisposable
{
    readonly string _folder = Path.Combine(AppContext.BaseDirectory, "played-" + Guid.NewGuid().ToString("N"));

    /// <summary>
    /// Copies the game as hard links. Files of the copy must be replaced and not edited, because editing would change the original, too.
    /// </summary>
    public ProgramCopy() => RunCommand("cp", "-rl", PlayedGame.Program, _folder);

    public string Program => Path.Combine(_folder, "Unitor");

    public void Remove(string file) => File.Delete(Path.Combine(_folder, file));

    /// <summary>
    /// Replaces a file with a pipe: a program that reads the file waits until <see cref="Unblock"/> is called, and then finds the file
    /// empty.
    /// </summary>
    public void Block(string file)
    {
        Remove(file);
        RunCommand("mkfifo", Path.Combine(_folder, file));
    }

    public void Unblock(string file) => File.OpenWrite(Path.Combine(_folder, file)).Dispose();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    static void RunCommand(string command, params string[] arguments)
    {
        using var process = Process.Start(command, arguments);
        process.WaitForExit();
        Assert.Equal(0, process.ExitCode);
    }
}
