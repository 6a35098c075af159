using System.Diagnostics;

namespace Benchmarks;

/// <summary>Starts this program again, for a part that needs a process of its own.</summary>
static class ChildProcess
{
    /// <summary>
    /// Makes the graphics driver do nothing. Without a graphics card, the time to fill pixels would hide everything else.
    /// </summary>
    public static readonly (string Name, string Value) NoDrawing = ("GALLIUM_NOOP", "true");

    /// <param name="redirectOutput">Whether the caller reads the output. Otherwise it appears on the console.</param>
    /// <param name="program">Another build of this program to start instead.</param>
    /// <param name="variables">Additional environment variables.</param>
    public static Process Start(string[] arguments, bool redirectOutput = false, string? program = null, params (string Name, string Value)[] variables)
    {
        if (!redirectOutput) Report.End();
        var start = new ProcessStartInfo(program ?? Environment.ProcessPath!, arguments) { RedirectStandardOutput = redirectOutput };
        foreach (var (name, value) in variables) start.Environment[name] = value;
        return Process.Start(start)!;
    }
}
