using System.Diagnostics;

namespace Benchmarks;

/// <summary>This program once more, for a part that needs a process of its own.</summary>
static class Child
{
    /// <param name="program">Another build of it.</param>
    public static Process Run(string[] arguments, bool reads = false, string? program = null, params (string Name, string Value)[] variables)
    {
        if (!reads) Report.End();
        var start = new ProcessStartInfo(program ?? Environment.ProcessPath!, arguments) { RedirectStandardOutput = reads };
        foreach (var (name, value) in variables) start.Environment[name] = value;
        return Process.Start(start)!;
    }
}
