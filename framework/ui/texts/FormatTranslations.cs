namespace Framework;

/// <summary>Puts several pieces of text into one label and keeps them in the player's language.</summary>
public sealed class FormatTranslations : Component
{
    IReadOnlyList<UniversalTranslation> _pieces = [];

    public required Label Text { get; init; }

    /// <summary>The pieces take the places of its parameters in their order, whatever the names.</summary>
    public string Format { get; init; } = "{[1]}: {[2]}";

    protected override void OnCreated() => Terms.LanguageChanged += Refresh;

    protected override void OnDestroyed() => Terms.LanguageChanged -= Refresh;

    public void SetTranslations(params IReadOnlyList<UniversalTranslation> translations)
    {
        _pieces = [.. translations];
        Refresh();
    }

    void Refresh()
    {
        int next = 0;
        Text.Text = Terms.Fill(Format, _ => next < _pieces.Count ? _pieces[next++].ToString() : "");
    }
}
