namespace Framework;

/// <summary>Fills the parameters of the text on its object from variables that others share, and follows them while it is shown.</summary>
public sealed class VariableDisplayLocalizationParamsManager : AViewBehaviour, IParameterProvider
{
    /// <param name="FormatString">Of the variable's type, such as "0.0"; none for its usual text.</param>
    public sealed record ParamValue(string Name, AVariable Variable, string? FormatString = null);

    public required IReadOnlyList<ParamValue> ParamValues { get; init; }

    public string? ValueOf(string parameter)
    {
        foreach (var (name, variable, format) in ParamValues)
            if (name == parameter) return variable.ToString(format);
        return null;
    }

    protected override void OnShow()
    {
        foreach (var parameter in ParamValues) parameter.Variable.OnChanged += Refresh;
        Get<Localize>()?.Refresh();
    }

    protected override void OnHide()
    {
        foreach (var parameter in ParamValues) parameter.Variable.OnChanged -= Refresh;
    }

    void Refresh(AVariable variable) => Get<Localize>()?.Refresh();
}
