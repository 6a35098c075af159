using System.Globalization;

namespace Framework;

/// <summary>Formats numbers with a comma between groups of three digits and without an exponent.</summary>
public static class FormatHelper
{
    const string Decimals = "####################", Grouped = "#,0." + Decimals;

    public static string FormatLargeNumber(long value) => value.ToString(Grouped, CultureInfo.InvariantCulture);

    public static string FormatLargeNumber(float value) => value.ToString(Grouped, CultureInfo.InvariantCulture);

    public static string FormatLargeNumber(double value, int forcedMinDecimalDigits = 0) =>
        value.ToString(forcedMinDecimalDigits > 0 ? "#,0." + new string('0', forcedMinDecimalDigits) + Decimals : Grouped,
            CultureInfo.InvariantCulture);
}
