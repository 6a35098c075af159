using System.Collections.Frozen;

namespace Content;

/// <summary>The keys of translated texts whose wording depends on the game mode.</summary>
public static class ModeTerms
{
    public static readonly Asset<GameModeTerm>
        NewUnit = new(() => new() { DefaultTerm = "new_unit.title" }),
        Units = new(() => new() { DefaultTerm = "shop.cars" }),
        UnitsEarned = new(() => new() { DefaultTerm = "offline.earned" }),
        SellUnit = new(() => new() { DefaultTerm = "confirm.sell" }),
        Sell = new(() => new() { DefaultTerm = "confirm.sell.yes" }),
        TrackIsFull = new(() => new() { DefaultTerm = "refusal.track" });

    /// <summary>
    /// The texts that are true in the main game, on the island, but not in every event, for example because they mention cars. Events have
    /// other texts, with keys that end in ".event".
    /// </summary>
    static readonly FrozenDictionary<string, Asset<GameModeTerm>> TrueOnIsland = new[]
    {
        "turbo.text", "better.title", "bonus.boxes.text", "confirm.leave.text", "confirm.leave.empty",
        "lesson.upgrade.buy", "upgrade.for_ever", "upgrade.track", "upgrade.track.text", "upgrade.track.level",
        "upgrade.discount", "upgrade.discount.text", "upgrade.discount.level",
        "upgrade.speed", "upgrade.speed.text", "upgrade.speed.level", "upgrade.night.text", "diamonds.hint",
    }.ToFrozenDictionary(static term => term, static term => new Asset<GameModeTerm>(() => new() { DefaultTerm = term }, term));

    /// <summary>
    /// Returns a reference to a text that can have another wording in events. It always gives the wording for the current game mode.
    /// </summary>
    public static GameModeTermSelector ForCurrentMode(string term) => ByMode(term) is { } byMode ? byMode : term;

    /// <summary>
    /// Returns the object that chooses between a text and its version for events, or null if the text has no such version. The key of that
    /// version ends in ".event".
    /// </summary>
    public static GameModeTerm? ByMode(string term) => TrueOnIsland.GetValueOrDefault(term)?.Value;

    public static void AddEventTexts(Dictionary<GameModeTerm, string> texts)
    {
        foreach (var (term, byMode) in TrueOnIsland) texts.Add(byMode, term + ".event");
    }

    /// <summary>
    /// Returns the translation keys of a world's own texts about its units, such as "gems.new". These texts replace those of the main game,
    /// which are about cars.
    /// </summary>
    /// <param name="namesTrack">Whether the world also has its own text for telling the player that the road has no room for another
    /// unit.</param>
    public static Dictionary<GameModeTerm, string> Of(string world, bool namesTrack = false)
    {
        Dictionary<GameModeTerm, string> texts = new()
        {
            [NewUnit] = world + ".new",
            [Units] = world + ".units",
            [UnitsEarned] = world + ".earned",
            [SellUnit] = world + ".sell",
        };
        if (namesTrack) texts[TrackIsFull] = world + ".full";
        return texts;
    }

    /// <summary>Makes a label always show the wording of the current game mode.</summary>
    public static void Follow(Label label, GameModeTerm term) => label.Object.Add(new GameModeLocalizeTermSwitcher { TermID = term });
}
