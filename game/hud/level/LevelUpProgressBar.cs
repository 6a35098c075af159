using System.Globalization;

namespace Game;

/// <summary>A bar that shows how close the player is to the next player levels that bring diamonds.</summary>
public sealed class LevelUpProgressBar : Component
{
    public required AnchoredProgressBarFill LevelFill { get; init; }

    /// <summary>
    /// The levels on the bar, from the first to the last. They must have the same parent as the fill, so that their positions match.
    /// </summary>
    public required IReadOnlyList<LevelUpProgressBarItem> BarDisplays { get; init; }

    public void Initialize(int level, Economy economy)
    {
        Object.Active = economy.HasDiamondLevelUpRewards;
        if (!Object.Active) return;
        int first = economy.GetPlayerLevelOnBar(0, level), last = economy.GetPlayerLevelOnBar(BarDisplays.Count - 1, level);
        LevelFill.FillAmount = GetFraction(level);
        for (int i = 0; i < BarDisplays.Count; i++)
        {
            int shown = economy.GetPlayerLevelOnBar(i, level);
            BarDisplays[i].DisplayItem(shown, isReached: shown <= level, GetFraction(shown));
        }

        // if no further player levels bring diamonds, first and last are the same, and the bar is full
        float GetFraction(int barLevel) => last > first ? (float)(barLevel - first) / (last - first) : 1;
    }
}

/// <summary>One player level on a <see cref="LevelUpProgressBar"/>, with an icon for the diamonds that it brings.</summary>
public sealed class LevelUpProgressBarItem : Component
{
    public required Label Level { get; init; }
    public required Color LevelColor { get; init; }
    public required Color ReachedLevelColor { get; init; }

    /// <summary>A tick that covers the diamond icon after the player has reached the displayed level.</summary>
    public required SceneObject DiamondChecked { get; init; }

    /// <param name="fraction">The position of the level on the bar, from 0 to 1.</param>
    public void DisplayItem(int level, bool isReached, float fraction)
    {
        Level.Text = level.ToString(CultureInfo.InvariantCulture);
        Level.Color = isReached ? ReachedLevelColor : LevelColor;
        DiamondChecked.Active = isReached;
        Object.AnchorMin = Object.AnchorMax = new(fraction, 0.5f);
    }
}
