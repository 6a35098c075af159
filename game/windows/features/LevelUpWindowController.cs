using System.Globalization;

namespace Game;

/// <summary>
/// Shows the rewards of a player level, and how far it is to the next levels that bring diamonds. Opened without a context, it shows the
/// player's current level.
/// </summary>
public sealed class LevelUpWindowController : WindowControllerExtended
{
    public required TermParameters Title { get; init; }
    public required Label Level { get; init; }
    public required IReadOnlyList<LevelUpRewardDisplay> Displays { get; init; }
    public required LevelUpProgressBar LevelUpProgressBar { get; init; }

    protected override void PrepareToOpenWindow(object? context)
    {
        base.PrepareToOpenWindow(context);
        var (level, mode) = context as LevelUpContext ?? new(GameMode.Current!.Economy.GetPlayerLevel(), GameMode.Current);
        Level.Text = level.ToString(CultureInfo.InvariantCulture);
        Title.Set("PARAM1", Level.Text);
        foreach (var display in Displays) display.Initialize(level, mode);
        LevelUpProgressBar.Initialize(level, mode.Economy);
    }
}
