using System.Diagnostics;

namespace Tests;

/// <summary>A screen that only its own programs see, with somebody who manages their windows.</summary>
sealed class VirtualScreen : IDisposable
{
    /// <summary>Half of the processors play, so that each game is as quick as a player's.</summary>
    static readonly SemaphoreSlim Seats = new(Math.Max(1, Environment.ProcessorCount / 2));

    readonly Process _server, _manager;
    readonly string _name;

    public VirtualScreen()
    {
        Seats.Wait();
        string[] words = ["-displayfd", "1", "-screen", "0", "1280x1400x24", "-noreset"];
        _server = Process.Start(new ProcessStartInfo("Xvfb", words) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        _name = $":{_server.StandardOutput.ReadLine()}";
        _manager = Start(new ProcessStartInfo("openbox") { RedirectStandardError = true });
    }

    public Process Start(ProcessStartInfo program)
    {
        program.Environment["DISPLAY"] = _name;
        return Process.Start(program)!;
    }

    public void Dispose()
    {
        foreach (var process in (Process[])[_manager, _server])
        {
            process.Kill();
            process.Dispose();
        }
        Seats.Release();
    }
}
