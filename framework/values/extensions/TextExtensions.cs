using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Framework;

public static partial class StringExtensions
{
    /// <summary>Whether a text contains another one. False if the first is null.</summary>
    public static bool Contains([NotNullWhen(true)] string? source, string text, StringComparison comparison) =>
        source != null && source.Contains(text, comparison);

    /// <summary>Converts an identifier into words: "maxLevelCount" becomes "Max Level Count".</summary>
    public static string ToReadableName(this string text) =>
        CultureInfo.CurrentCulture.TextInfo.ToTitleCase(InnerCapital.Replace(text, " $0").Replace('_', ' '));

    /// <summary>Returns the first whole number in a text, or 0 if there is none or it is too large.</summary>
    public static int ExtractNumber(this string text) => int.TryParse(Digits.Match(text).ValueSpan, CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>
    /// Returns the first whole number in a text, or 0 if there is none. Digits after a decimal point are ignored: "2.5" becomes 2.
    /// </summary>
    public static float ExtractDecimalNumber(this string text) =>
        float.TryParse(Digits.Match(text).ValueSpan, CultureInfo.InvariantCulture, out float number) ? number : 0;

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits { get; }

    [GeneratedRegex(@"\B[A-Z]")]
    private static partial Regex InnerCapital { get; }
}

public static class ExceptionExtensions
{
    /// <summary>Returns the exception and all its inner exceptions, outermost first.</summary>
    public static IEnumerable<Exception> InnerExceptionsAndSelf(this Exception? exception)
    {
        for (; exception != null; exception = exception.InnerException) yield return exception;
    }
}
