namespace Framework;

/// <summary>Displays the value of a shared variable in a label. Updates the label while this component is enabled.</summary>
public sealed class VariableDisplay : Component
{
    public required Label TextField { get; init; }
    public required AVariable PropertyToDisplay { get; init; }

    /// <summary>A .NET format for the variable's type, such as "0.0"; null for the default format.</summary>
    public string? FormatString { get; init; }
    public string Prefix { get; init; } = "";
    public string Suffix { get; init; } = "";

    protected override void OnEnabled()
    {
        PropertyToDisplay.OnChanged += Show;
        Show(PropertyToDisplay);
    }

    protected override void OnDisabled() => PropertyToDisplay.OnChanged -= Show;

    void Show(AVariable variable) => TextField.Text = Prefix + variable.ToString(FormatString) + Suffix;
}
