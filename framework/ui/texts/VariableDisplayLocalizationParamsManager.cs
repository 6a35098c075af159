namespace Framework;

/// <summary>
/// Fills the parameters of the text on the same object with shared variables. Updates the text while the view is visible.
/// </summary>
public sealed class VariableDisplayLocalizationParamsManager : AViewBehaviour, IParameterProvider
{
    /// <param name="FormatString">A .NET format for the variable's type, such as "0.0"; null for the default format.</param>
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
