namespace Engine;

/// <summary>Stores values for the parameters in the text of its object.</summary>
public sealed class TermParameters : Component, IParameterProvider
{
    readonly Dictionary<string, (string Value, bool Translates)> _values = [];

    /// <summary>Sets the value of a parameter and updates the label.</summary>
    /// <param name="translates">Whether the value is translated if it is a term.</param>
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
