namespace Framework;

public static class LocalizedStringExtensions
{
    /// <summary>
    /// Replaces the parameters in a text with values. A value that is the key of a translation, such as "hint.merge", is translated.
    /// </summary>
    public static string WithLocalizedParameters(this string text, IReadOnlyDictionary<string, string> parameters) =>
        Terms.Fill(text, name => parameters.GetValueOrDefault(name), translates: true);

    /// <inheritdoc cref="WithLocalizedParameters(string, IReadOnlyDictionary{string, string})"/>
    public static string WithLocalizedParameters(this TermSelector term, IReadOnlyDictionary<string, string> parameters) =>
        term.GetTranslation().WithLocalizedParameters(parameters);
}
