namespace Engine;

/// <summary>A component that provides values for the parameters in the text of its object.</summary>
[OnComponents]
public interface IParameterProvider
{
    /// <summary>Returns the value of a parameter, or null to leave it to the next provider on the object.</summary>
    string? ValueOf(string parameter);
}
