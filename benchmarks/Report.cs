using System.Globalization;
using static Benchmarks.BuildServerMessages;

namespace Benchmarks;

/// <summary>
/// Prints a line for each measurement: its result, the ratio of the result to a baseline, and the highest allowed ratio if there is one.
/// </summary>
static class Report
{
    const string EnvironmentVariable = "FOR_BUILD_SERVER";

    static string? _title;

    /// <summary>Whether to print the results in the format that a build server reads. Child processes use the same format.</summary>
    public static bool IsForBuildServer
    {
        get => Environment.GetEnvironmentVariable(EnvironmentVariable) != null;
        set => Environment.SetEnvironmentVariable(EnvironmentVariable, value ? "yes" : null);
    }

    public static void Title(string title)
    {
        End();
        _title = title;
        if (IsForBuildServer) BeginMessageBlock(title);
        else Console.WriteLine(Environment.NewLine + title);
    }

    /// <summary>Ends the table that <see cref="Title"/> has begun. To be called before another process writes to the console.</summary>
    public static void End()
    {
        if (_title != null && IsForBuildServer) EndMessageBlock(_title);
        _title = null;
    }

    public static void Line(string what, Cost cost, Cost baseline, double limit = double.PositiveInfinity) =>
        Line(what, cost.Milliseconds, baseline.Milliseconds, limit, cost.Bytes);

    /// <param name="limit">The highest allowed ratio of the amount to the baseline.</param>
    /// <param name="bytes">The number of bytes that the measured code allocated. Any number above 0 is reported as an error. Null if memory
    /// is not checked.</param>
    public static void Line(
        string what, double amount, double baseline, double limit = double.PositiveInfinity, long? bytes = null, string unit = "ms")
    {
        double ratio = amount / baseline;
        var culture = CultureInfo.InvariantCulture;
        bool hasLimit = limit < double.PositiveInfinity || bytes != null, isMissed = ratio > limit || bytes > 0;
        string mark = isMissed ? Emoji.CrossMarkNo : hasLimit ? Emoji.CrossMarkOk : " ";
        string line = string.Create(culture, $"{mark} {what,-34}{amount,9:0.000} {unit}{ratio,8:0.00}");
        if (limit < double.PositiveInfinity) line += string.Create(culture, $" of {limit:0.##}{(ratio <= limit ? "" : "  MISSED")}");
        if (bytes != null) line += string.Create(culture, $"  {bytes} bytes{(bytes == 0 ? "" : "  MISSED")}");
        if (!IsForBuildServer)
        {
            Console.WriteLine(line);
            return;
        }
        MessageLog(line);
        if (isMissed) MessageBuildProblem(string.Create(culture, $"{_title}: {what}: {ratio:0.00} of {limit:0.##}, {bytes ?? 0} bytes"), identity: what);
    }
}
