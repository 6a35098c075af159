namespace Game;

/// <summary>A text that the skin of a game mode can replace, for example where the units are not cars.</summary>
public sealed class GameModeTerm : DataAsset
{
    public required string DefaultTerm { get; init; }

    /// <summary>Whether the text depends on the skin of the main mode, even while another mode is played.</summary>
    public bool SwitchByMainGameMode { get; init; }

    public string CurrentTerm
    {
        get
        {
            var mode = SwitchByMainGameMode && GameMode.Main is { } main ? main : GameMode.Current?.Definition;
            return mode?.GameModeSkin.TermOverrides.GetValueOrDefault(this) ?? DefaultTerm;
        }
    }
}

/// <summary>
/// A text that is either the same in all game modes, or a <see cref="GameModeTerm"/>, which the skin of a mode can replace.
/// </summary>
public sealed class GameModeTermSelector(string term, GameModeTerm? byGameMode = null)
{
    public string Term => byGameMode?.CurrentTerm is { Length: > 0 } current ? current : term;

    /// <summary>Replaces the text with another one, which is the same in all game modes.</summary>
    public void SetTerm(string newTerm) => (term, byGameMode) = (newTerm, null);

    /// <param name="language">The language of the translation, or null for the current one.</param>
    public string GetTranslation(string? language = null) => Terms.Translate(Term, language);

    public override string ToString() => GetTranslation();

    public static implicit operator GameModeTermSelector(string term) => new(term);
    public static implicit operator GameModeTermSelector(GameModeTerm term) => new(term.DefaultTerm, term);
}
