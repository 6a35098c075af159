namespace Game;

/// <summary>Through several languages in turn.</summary>
public sealed class LanguageSwitcher : DebugButton
{
    /// <summary>All of them until others are set.</summary>
    public List<string> Languages { get; init; } = [.. Terms.Languages];

    public void SwitchLanguage() => Terms.Language = Languages[(Languages.IndexOf(Terms.Language) + 1) % Languages.Count];

    protected override void OnClicked() => SwitchLanguage();
}
