namespace Game;

/// <summary>A text that reads differently from look to look: a unit is a car here and a bolt bucket there.</summary>
public sealed class GameModeTerm : DataAsset
{
    public required string DefaultTerm { get; init; }

    /// <summary>The look of the main mode settles it, whatever is played.</summary>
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

/// <summary>Names a text of the game: one term for all modes, or one that the look of a mode may replace.</summary>
public sealed class GameModeTermSelector(string term, GameModeTerm? byGameMode = null)
{
    public string Term => byGameMode?.CurrentTerm is { Length: > 0 } current ? current : term;

    /// <summary>From now on the same in all modes.</summary>
    public void SetTerm(string newTerm) => (term, byGameMode) = (newTerm, null);

    /// <param name="language">None for the player's.</param>
    public string GetTranslation(string? language = null) => Terms.Translate(Term, language);

    public override string ToString() => GetTranslation();

    public static implicit operator GameModeTermSelector(string term) => new(term);
    public static implicit operator GameModeTermSelector(GameModeTerm term) => new(term.DefaultTerm, term);
}
