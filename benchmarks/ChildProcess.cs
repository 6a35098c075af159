using System.Diagnostics;

namespace Benchmarks;

/// <summary>Starts the benchmark program again, for benchmarks that need a process of their own.</summary>
static class ChildProcess
{
    /// <summary>
    /// An environment variable that makes the graphics driver do nothing, if the driver supports this. On a computer without a graphics
    /// card, filling the pixels would take most of the measured time.
    /// </summary>
    public static readonly (string Name, string Value) NoDrawing = ("GALLIUM_NOOP", "true");

    /// <summary>Runs a benchmark in a process of its own. Its results appear on the console.</summary>
    /// <param name="variables">Additional environment variables.</param>
    /// <returns>False if the process has failed.</returns>
    public static bool Run(string benchmark, params (string Name, string Value)[] variables)
    {
        Report.End();
        using var child = Start(Environment.ProcessPath!, [benchmark], redirectOutput: false, variables);
        child.WaitForExit();
        return child.ExitCode == 0;
    }

    /// <param name="program">The path of the benchmark program, which can be another build than the one that is running now.</param>
    /// <param name="redirectOutput">Whether the caller reads the output. Otherwise it appears on the console.</param>
    /// <param name="variables">Additional environment variables.</param>
    public static Process Start(string program, string[] arguments, bool redirectOutput, params (string Name, string Value)[] variables)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = redirectOutput };
        foreach (var (name, value) in variables) start.Environment[name] = value;
        return Process.Start(start)!;
    }
}
