using System.Collections.ObjectModel;

namespace Framework;

/// <summary>Shows a text in a label, and translates it again when the language changes.</summary>
public sealed class UniversalTranslationBehaviour : Component
{
    UniversalTranslation? _translation;
    Color? _defaultColor;

    public required Label Text { get; init; }

    /// <param name="translation">The text, or null to empty the label. If the text has no colour, the label's own is used.</param>
    public void SetTranslation(UniversalTranslation? translation)
    {
        _translation = translation;
        _defaultColor ??= Text.Color;
        Text.Color = translation?.TextColor ?? _defaultColor.Value;
        Refresh();
    }

    /// <summary>Replaces the values for the parameters of the present text.</summary>
    /// <param name="localizeParams">The new values, by the names of the parameters; null to remove all values.</param>
    public void SetParams(IReadOnlyDictionary<string, UniversalTranslation>? localizeParams)
    {
        localizeParams ??= ReadOnlyDictionary<string, UniversalTranslation>.Empty;
        if (_translation != null) SetTranslation(_translation with { LocalizeParams = localizeParams });
    }

    protected override void OnCreated() => Terms.LanguageChanged += Refresh;

    protected override void OnDestroyed() => Terms.LanguageChanged -= Refresh;

    /// <summary>
    /// Updates the label. Parameters without a value are filled by the <see cref="IParameterProvider"/>s on the label's object.
    /// </summary>
    void Refresh()
    {
        string text = _translation?.GetTranslation() ?? "";
        Text.Text = _translation is { IsTerm: true } ? Terms.Fill(text, Text.Object) : text;
    }
}
