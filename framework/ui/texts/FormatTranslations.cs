namespace Framework;

/// <summary>Combines several translated texts in one label, and translates them again when the language changes.</summary>
public sealed class FormatTranslations : Component
{
    IReadOnlyList<UniversalTranslation> _pieces = [];

    public required Label Text { get; init; }

    /// <summary>
    /// The pattern of the label's text. Its parameters are replaced with the texts from <see cref="SetTranslations"/> by position, not by
    /// name.
    /// </summary>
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
