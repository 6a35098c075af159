using System.Collections.Frozen;

namespace Content;

/// <summary>What each world says in words of its own.</summary>
public static class ModeTerms
{
    public static readonly Asset<GameModeTerm>
        NewUnit = new(() => new() { DefaultTerm = "new_unit.title" }),
        Units = new(() => new() { DefaultTerm = "shop.cars" }),
        UnitsEarned = new(() => new() { DefaultTerm = "offline.earned" }),
        SellUnit = new(() => new() { DefaultTerm = "confirm.sell" }),
        Sell = new(() => new() { DefaultTerm = "confirm.sell.yes" }),
        TrackIsFull = new(() => new() { DefaultTerm = "refusal.track" });

    /// <summary>Texts of the island about cars, its road and what stays for ever. Events have others, which end in ".event".</summary>
    static readonly FrozenDictionary<string, Asset<GameModeTerm>> TrueOnIsland = new[]
    {
        "turbo.text", "better.title", "bonus.boxes.text", "confirm.leave.text", "confirm.leave.empty",
        "lesson.upgrade.buy", "upgrade.for_ever", "upgrade.track", "upgrade.track.text", "upgrade.track.level",
        "upgrade.discount", "upgrade.discount.text", "upgrade.discount.level",
        "upgrade.speed", "upgrade.speed.text", "upgrade.speed.level", "upgrade.night.text", "diamonds.hint",
    }.ToFrozenDictionary(static term => term, static term => new Asset<GameModeTerm>(() => new() { DefaultTerm = term }, term));

    /// <summary>A text of the island, in events with words that are true there.</summary>
    public static GameModeTermSelector Here(string term) => ByMode(term) is { } byMode ? byMode : term;

    /// <summary>None for a text that is true everywhere.</summary>
    public static GameModeTerm? ByMode(string term) => TrueOnIsland.GetValueOrDefault(term)?.Value;

    public static void AddThoseOfEvents(Dictionary<GameModeTerm, string> words)
    {
        foreach (var (term, byMode) in TrueOnIsland) words.Add(byMode, term + ".event");
    }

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
