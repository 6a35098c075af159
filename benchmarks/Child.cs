using System.Diagnostics;

namespace Benchmarks;

/// <summary>This program once more, for a part that needs a process of its own.</summary>
static class Child
{
    public static Process Run(string[] arguments, bool reads = false, params (string Name, string Value)[] variables)
    {
        if (!reads) Report.End();
        var start = new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = reads };
        foreach (var (name, value) in variables) start.Environment[name] = value;
        return Process.Start(start)!;
    }
}
