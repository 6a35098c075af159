using System.Diagnostics;

namespace Tests;

/// <summary>A virtual screen with a window manager, for the programs that are started with <see cref="Start"/>.</summary>
sealed class VirtualScreen : IDisposable
{
    /// <summary>
    /// Limits the games that run at the same time to half the number of processors, so that each runs at its normal speed.
    /// </summary>
    static readonly SemaphoreSlim GameLimit = new(Math.Max(1, Environment.ProcessorCount / 2));

    readonly Stack<Process> _processes = [];
    readonly string _name = "";

    public VirtualScreen()
    {
        GameLimit.Wait();
        try
        {
            string[] arguments = ["-displayfd", "1", "-screen", "0", "1280x1400x24", "-noreset"];
            var server = Process.Start(new ProcessStartInfo("Xvfb", arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
            _processes.Push(server);
            _name = $":{server.StandardOutput.ReadLine()}";
            StartWindowManager();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    void StartWindowManager() => _processes.Push(Start(new ProcessStartInfo("openbox") { RedirectStandardError = true }));

    /// <summary>Ends the window manager, and starts a new one after the action. Without one, all requests for the focus are ignored.</summary>
    public void RunWithoutWindowManager(Action action)
    {
        using (var manager = _processes.Pop())
        {
            manager.Kill();
            manager.WaitForExit();
        }
        action();
        StartWindowManager();
    }

    public Process Start(ProcessStartInfo program)
    {
        program.Environment["DISPLAY"] = _name;
        return Process.Start(program)!;
    }

    public void Dispose()
    {
        foreach (var process in _processes)
        {
            process.Kill();
            process.Dispose();
        }
        GameLimit.Release();
    }
}
