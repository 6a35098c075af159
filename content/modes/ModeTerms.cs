namespace Content;

/// <summary>What each world says in words of its own.</summary>
public static class ModeTerms
{
    public static readonly Asset<GameModeTerm>
        NewUnit = new(() => new() { DefaultTerm = "new_unit.title" }),
        Units = new(() => new() { DefaultTerm = "shop.cars" }),
        UnitsEarned = new(() => new() { DefaultTerm = "offline.earned" }),
        SellUnit = new(() => new() { DefaultTerm = "confirm.sell" }),
        TrackIsFull = new(() => new() { DefaultTerm = "refusal.track" });

    /// <summary>What a world says of its own units. Its texts begin with its name.</summary>
    /// <param name="namesTrack">It has a word for a full road, too.</param>
    public static Dictionary<GameModeTerm, string> Of(string world, bool namesTrack = false)
    {
        Dictionary<GameModeTerm, string> words = new()
        {
            [NewUnit] = world + ".new",
            [Units] = world + ".units",
            [UnitsEarned] = world + ".earned",
            [SellUnit] = world + ".sell",
        };
        if (namesTrack) words[TrackIsFull] = world + ".full";
        return words;
    }

    /// <summary>Lets a label say it in the words of the mode that is played.</summary>
    public static void Follow(Label label, GameModeTerm term) => label.Object.Add(new GameModeLocalizeTermSwitcher { TermID = term });
}
