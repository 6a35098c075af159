namespace Engine;

/// <summary>
/// Shows the text of a term in the label of its object, in the player's language. Each <see cref="IParameterProvider"/> on the object can
/// fill in parameters. While it is disabled, this component does not change the label.
/// </summary>
public sealed class Localize : Component
{
    string _term = "";

    public string Term
    {
        get => _term;
        set
        {
            _term = value;
            Refresh();
        }
    }

    protected internal override void OnEnabled() => Refresh();

    /// <summary>Updates the label. To be called when the value of a parameter has changed.</summary>
    public void Refresh()
    {
        if (IsActiveAndEnabled && Get<Label>() is { } label) label.Text = Terms.Fill(Terms.Translate(_term), Object);
    }
}
