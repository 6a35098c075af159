namespace Engine;

/// <summary>
/// Shows a term's text in the label on its object, in the player's language. Parameters are filled by the providers beside it.
/// Switched off it leaves the label alone.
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

    /// <summary>Writes the text again, for values that have changed.</summary>
    public void Refresh()
    {
        if (IsActiveAndEnabled && Get<Label>() is { } label) label.Text = Terms.Fill(Terms.Translate(_term), Object);
    }
}
