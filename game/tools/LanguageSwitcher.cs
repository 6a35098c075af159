namespace Game;

/// <summary>Through all languages in turn.</summary>
public sealed class LanguageSwitcher : DebugButton
{
    protected override void OnClicked()
    {
        var languages = Terms.Languages.ToList();
        Terms.Language = languages[(languages.IndexOf(Terms.Language) + 1) % languages.Count];
    }
}
