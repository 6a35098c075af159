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

    /// <param name="redirectOutput">Whether the caller reads the output. Otherwise it appears on the console.</param>
    /// <param name="program">The path of another build of the benchmark program; null for the build that is running now.</param>
    /// <param name="variables">Additional environment variables.</param>
    public static Process Start(string[] arguments, bool redirectOutput = false, string? program = null, params (string Name, string Value)[] variables)
    {
        if (!redirectOutput) Report.End();
        var start = new ProcessStartInfo(program ?? Environment.ProcessPath!, arguments) { RedirectStandardOutput = redirectOutput };
        foreach (var (name, value) in variables) start.Environment[name] = value;
        return Process.Start(start)!;
    }
}
