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
