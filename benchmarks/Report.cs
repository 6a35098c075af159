using System.Globalization;

namespace Benchmarks;

/// <summary>One line for each figure, beside what it may be at most.</summary>
static class Report
{
    public static void Title(string title) => Console.WriteLine(Environment.NewLine + title);

    public static void Line(string what, Cost cost, Cost baseline, double limit = double.PositiveInfinity) =>
        Line(what, cost.Milliseconds, baseline.Milliseconds, limit, cost.Bytes);

    public static void Line(
        string what, double amount, double baseline, double limit = double.PositiveInfinity, long? bytes = null, string unit = "ms")
    {
        double share = amount / baseline;
        var culture = CultureInfo.InvariantCulture;
        string line = string.Create(culture, $"  {what,-34}{amount,9:0.000} {unit}{share,8:0.00}");
        if (limit < double.PositiveInfinity) line += string.Create(culture, $" of {limit:0.##}{(share <= limit ? "" : "  MISSED")}");
        if (bytes != null) line += string.Create(culture, $"  {bytes} bytes{(bytes == 0 ? "" : "  MISSED")}");
        Console.WriteLine(line);
    }
}
