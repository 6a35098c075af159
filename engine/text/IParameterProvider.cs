namespace Engine;

/// <summary>On a component: fills parameters of the text on its object.</summary>
[OnComponents]
public interface IParameterProvider
{
    /// <summary>None leaves the parameter to the next provider.</summary>
    string? ValueOf(string parameter);
}
