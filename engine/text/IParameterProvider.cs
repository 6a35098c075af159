namespace Engine;

/// <summary>A component that provides values for the parameters in the text of its object.</summary>
[OnComponents]
public interface IParameterProvider
{
    /// <summary>Returns the value that replaces a parameter in the text of a label; null if this component has none.</summary>
    string? ValueOf(string parameter);
}
