using System.Diagnostics;

namespace Tests;

/// <summary>A virtual screen with a window manager, for the programs that are started with <see cref="Start"/>.</summary>
sealed class VirtualScreen : IDisposable
{
    /// <summary>
    /// Limits the games that run at the same time to half the number of processors, so that each runs at its normal speed.
    /// </summary>
    static readonly SemaphoreSlim GameLimit = new(Math.Max(1, Environment.ProcessorCount / 2));

    readonly Process _server, _manager;
    readonly string _name;

    public VirtualScreen()
    {
        GameLimit.Wait();
        string[] arguments = ["-displayfd", "1", "-screen", "0", "1280x1400x24", "-noreset"];
        _server = Process.Start(new ProcessStartInfo("Xvfb", arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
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
        GameLimit.Release();
    }
}
