using Engine;
using Game.Model.Modes;
using Game.Visuals.Skins;

namespace Content.Modes;

/// <summary>What each world says in words of its own.</summary>
public static class ModeTerms
{
    public static readonly Asset<GameModeTerm>
        NewUnit = new(() => new() { DefaultTerm = "new_unit.title" }),
        UnitsEarned = new(() => new() { DefaultTerm = "offline.earned" }),
        SellUnit = new(() => new() { DefaultTerm = "confirm.sell" }),
        TrackIsFull = new(() => new() { DefaultTerm = "refusal.track" });

    /// <summary>Lets a label say it in the words of the mode that is played.</summary>
    public static void Follow(Label label, GameModeTerm term) => label.Object.Add(new GameModeLocalizeTermSwitcher { TermID = term });
}
