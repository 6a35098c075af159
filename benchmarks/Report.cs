using System.Globalization;
using static Benchmarks.BuildServerMessages;

namespace Benchmarks;

/// <summary>One line for each figure, beside what it may be at most.</summary>
static class Report
{
    const string Variable = "FOR_BUILD_SERVER";

    static string? _title;

    /// <summary>Parts in processes of their own follow suit.</summary>
    public static bool IsForBuildServer
    {
        get => Environment.GetEnvironmentVariable(Variable) != null;
        set => Environment.SetEnvironmentVariable(Variable, value ? "yes" : null);
    }

    public static void Title(string title)
    {
        End();
        _title = title;
        if (IsForBuildServer) BeginMessageBlock(title);
        else Console.WriteLine(Environment.NewLine + title);
    }

    /// <summary>Ends the table, before somebody else writes.</summary>
    public static void End()
    {
        if (_title != null && IsForBuildServer) EndMessageBlock(_title);
        _title = null;
    }

    public static void Line(string what, Cost cost, Cost baseline, double limit = double.PositiveInfinity) =>
        Line(what, cost.Milliseconds, baseline.Milliseconds, limit, cost.Bytes);

    public static void Line(
        string what, double amount, double baseline, double limit = double.PositiveInfinity, long? bytes = null, string unit = "ms")
    {
        double fraction = amount / baseline;
        var culture = CultureInfo.InvariantCulture;
        bool hasLimit = limit < double.PositiveInfinity || bytes != null, isMissed = fraction > limit || bytes > 0;
        string mark = isMissed ? Emoji.CrossMarkNo : hasLimit ? Emoji.CrossMarkOk : " ";
        string line = string.Create(culture, $"{mark} {what,-34}{amount,9:0.000} {unit}{fraction,8:0.00}");
        if (limit < double.PositiveInfinity) line += string.Create(culture, $" of {limit:0.##}{(fraction <= limit ? "" : "  MISSED")}");
        if (bytes != null) line += string.Create(culture, $"  {bytes} bytes{(bytes == 0 ? "" : "  MISSED")}");
        if (!IsForBuildServer)
        {
            Console.WriteLine(line);
            return;
        }
        MessageLog(line);
        if (isMissed) MessageBuildProblem(string.Create(culture, $"{_title}: {what}: {fraction:0.00} of {limit:0.##}, {bytes ?? 0} bytes"), identity: what);
    }
}
