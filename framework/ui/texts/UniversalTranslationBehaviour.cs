using System.Collections.ObjectModel;

namespace Framework;

/// <summary>Shows one piece of text after another in a label, and keeps it in the player's language.</summary>
public sealed class UniversalTranslationBehaviour : Component
{
    UniversalTranslation? _translation;
    Color? _defaultColor;

    public required Label Text { get; init; }

    /// <param name="translation">None leaves the label empty. Without a colour it takes the label's own.</param>
    public void SetTranslation(UniversalTranslation? translation)
    {
        _translation = translation;
        _defaultColor ??= Text.Color;
        Text.Color = translation?.TextColor ?? _defaultColor.Value;
        Refresh();
    }

    /// <summary>Fills the places in the text that is shown with other values.</summary>
    /// <param name="localizeParams">None leaves the places as they are written.</param>
    public void SetParams(IReadOnlyDictionary<string, UniversalTranslation>? localizeParams)
    {
        localizeParams ??= ReadOnlyDictionary<string, UniversalTranslation>.Empty;
        if (_translation != null) SetTranslation(_translation with { LocalizeParams = localizeParams });
    }

    protected override void OnCreated() => Terms.LanguageChanged += Refresh;

    protected override void OnDestroyed() => Terms.LanguageChanged -= Refresh;

    /// <summary>What a term leaves open is filled by the providers beside the label.</summary>
    void Refresh()
    {
        string text = _translation?.GetTranslation() ?? "";
        Text.Text = _translation is { IsTerm: true } ? Terms.Fill(text, Text.Object) : text;
    }
}
