namespace Engine;

/// <summary>
/// Stores the values that replace the parameters in the text of a label. The label is on the same object as this component.
/// </summary>
public sealed class TermParameters : Component, IParameterProvider
{
    readonly Dictionary<string, (string Value, bool Translates)> _values = [];

    /// <summary>Sets the value of a parameter and updates the label.</summary>
    /// <param name="translates">Whether to translate the value if it is itself a term, such as "hint.merge".</param>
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
