namespace Game;

/// <summary>Lets the player choose the language, with one button for each.</summary>
public sealed class LanguageWindowController : WindowControllerExtended
{
    public required IReadOnlyList<(string Language, Button Button)> Languages { get; init; }

    /// <summary>A frame around the button of the current language.</summary>
    public required SceneObject Selection { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var (language, button) in Languages) button.Clicked += () => OnLanguageSet(language);
    }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        UpdateSelection();
    }

    void OnLanguageSet(string language)
    {
        Terms.Language = language;
        UpdateSelection();
    }

    void UpdateSelection()
    {
        foreach (var (language, button) in Languages)
            if (language == Terms.Language) Selection.AnchoredPosition = button.Object.AnchoredPosition;
    }
}
