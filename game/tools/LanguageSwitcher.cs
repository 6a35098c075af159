namespace Game;

/// <summary>Changes the game to the next language with each click.</summary>
public sealed class LanguageSwitcher : DebugButton
{
    /// <summary>The languages in the order in which clicks on this button select them; by default all languages of the game.</summary>
    public List<string> Languages { get; init; } = [.. Terms.Languages];

    public void SwitchLanguage() => Terms.Language = Languages[(Languages.IndexOf(Terms.Language) + 1) % Languages.Count];

    protected override void OnClicked() => SwitchLanguage();
}
