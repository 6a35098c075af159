namespace Engine;

/// <summary>Values by name for the parameters of the text on its object.</summary>
public sealed class TermParameters : Component, IParameterProvider
{
    readonly Dictionary<string, (string Value, bool Translates)> _values = [];

    /// <summary>The label shows it at once.</summary>
    /// <param name="translates">The value may be a term, which then is translated too.</param>
    public void Set(string parameter, string value, bool translates = false)
    {
        _values[parameter] = (value, translates);
        ObjectOrNull?.Get<Localize>()?.Refresh();
    }

    public string? ValueOf(string parameter)
    {
        if (!_values.TryGetValue(parameter, out var entry)) return null;
        return entry.Translates && Terms.Has(entry.Value) ? Terms.Translate(entry.Value) : entry.Value;
    }
}
