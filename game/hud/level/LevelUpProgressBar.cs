using System.Globalization;

namespace Game;

/// <summary>The way to the next levels that bring diamonds.</summary>
public sealed class LevelUpProgressBar : Component
{
    public required AnchoredProgressBarFill LevelFill { get; init; }

    /// <summary>From the first to the last. They stand in the rectangle that the way fills.</summary>
    public required IReadOnlyList<LevelUpProgressBarItem> BarDisplays { get; init; }

    public void Initialize(int level, Economy economy)
    {
        Object.Active = economy.HasDiamondLevelUpRewards;
        if (!Object.Active) return;
        int first = economy.GetPlayerLevelOnBar(0, level), last = economy.GetPlayerLevelOnBar(BarDisplays.Count - 1, level);
        LevelFill.FillAmount = Share(level);
        for (int i = 0; i < BarDisplays.Count; i++)
        {
            int shown = economy.GetPlayerLevelOnBar(i, level);
            BarDisplays[i].DisplayItem(shown, isReached: shown <= level, Share(shown));
        }

        // Beyond the last diamonds there is no way left.
        float Share(int at) => last > first ? (float)(at - first) / (last - first) : 1;
    }
}

/// <summary>One level on the way, with its diamonds.</summary>
public sealed class LevelUpProgressBarItem : Component
{
    public required Label Level { get; init; }
    public required Color LevelColor { get; init; }
    public required Color ReachedLevelColor { get; init; }

    /// <summary>Covers the diamonds once the level is reached.</summary>
    public required SceneObject DiamondChecked { get; init; }

    /// <param name="level">Its number.</param>
    /// <param name="isReached">The diamonds are won.</param>
    /// <param name="fraction">Of the way.</param>
    public void DisplayItem(int level, bool isReached, float fraction)
    {
        Level.Text = level.ToString(CultureInfo.InvariantCulture);
        Level.Color = isReached ? ReachedLevelColor : LevelColor;
        DiamondChecked.Active = isReached;
        Object.AnchorMin = Object.AnchorMax = new(fraction, 0.5f);
    }
}
