using System.Diagnostics;

namespace Tests;

/// <summary>A copy of the built program whose files can be taken away or spoiled.</summary>
sealed class ProgramCopy : IDisposable
{
    readonly string _folder = Path.Combine(AppContext.BaseDirectory, "played-" + Guid.NewGuid().ToString("N"));

    /// <summary>Hard links: only what is replaced differs from the original.</summary>
    public ProgramCopy() => Do("cp", "-rl", PlayedGame.Program, _folder);

    public string Program => Path.Combine(_folder, "Unitor");

    public void Remove(string file) => File.Delete(Path.Combine(_folder, file));

    /// <summary>Whoever reads the file waits until <see cref="End"/>, and then finds it empty.</summary>
    public void Stop(string file)
    {
        Remove(file);
        Do("mkfifo", Path.Combine(_folder, file));
    }

    public void End(string file) => File.OpenWrite(Path.Combine(_folder, file)).Dispose();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    static void Do(string command, params string[] words)
    {
        using var process = Process.Start(command, words);
        process.WaitForExit();
        Assert.Equal(0, process.ExitCode);
    }
}
