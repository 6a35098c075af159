namespace Framework;

/// <summary>Writes the value of a variable that others share, and follows it while enabled.</summary>
public sealed class VariableDisplay : Component
{
    public required Label TextField { get; init; }
    public required AVariable PropertyToDisplay { get; init; }

    /// <summary>Of the variable's type, such as "0.0"; none for its usual text.</summary>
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
