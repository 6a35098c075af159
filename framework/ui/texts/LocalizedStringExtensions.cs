namespace Framework;

public static class LocalizedStringExtensions
{
    /// <summary>With values in the places of its parameters. A value that is itself a term is translated.</summary>
    public static string WithLocalizedParameters(this string text, IReadOnlyDictionary<string, string> parameters) =>
        Terms.Fill(text, name => parameters.GetValueOrDefault(name), translates: true);

    /// <inheritdoc cref="WithLocalizedParameters(string, IReadOnlyDictionary{string, string})"/>
    public static string WithLocalizedParameters(this TermSelector term, IReadOnlyDictionary<string, string> parameters) =>
        term.GetTranslation().WithLocalizedParameters(parameters);
}
