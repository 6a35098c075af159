using System.Globalization;

namespace Game;

/// <summary>What a player level brought, and the way to the next diamonds: without a context, the level that the player has.</summary>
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
