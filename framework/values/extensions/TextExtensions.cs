using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Framework;

public static partial class StringExtensions
{
    /// <summary>False for a text that is absent.</summary>
    public static bool Contains([NotNullWhen(true)] string? source, string text, StringComparison comparison) =>
        source != null && source.Contains(text, comparison);

    /// <summary>An identifier as words: "maxLevelCount" is "Max Level Count".</summary>
    public static string ToReadableName(this string text) =>
        CultureInfo.CurrentCulture.TextInfo.ToTitleCase(InnerCapital.Replace(text, " $0").Replace('_', ' '));

    /// <summary>The first whole number in the text; 0 without one, or when it is too large.</summary>
    public static int ExtractNumber(this string text) => int.TryParse(Digits.Match(text).ValueSpan, CultureInfo.InvariantCulture, out int number) ? number : 0;

    /// <summary>The first digits in the text, up to the point; 0 without any.</summary>
    public static float ExtractDecimalNumber(this string text) =>
        float.TryParse(Digits.Match(text).ValueSpan, CultureInfo.InvariantCulture, out float number) ? number : 0;

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits { get; }

    [GeneratedRegex(@"\B[A-Z]")]
    private static partial Regex InnerCapital { get; }
}

public static class ExceptionExtensions
{
    /// <summary>Outermost first.</summary>
    public static IEnumerable<Exception> InnerExceptionsAndSelf(this Exception? exception)
    {
        for (; exception != null; exception = exception.InnerException) yield return exception;
    }
}
