using System.Globalization;

namespace Game;

/// <summary>A bar that shows how close the player is to the next player levels that bring diamonds.</summary>
public sealed class LevelUpProgressBar : Component
{
    public required AnchoredProgressBarFill LevelFill { get; init; }

    /// <summary>
    /// The player levels on the progress bar, in ascending order. Their objects must have the same parent as <see cref="LevelFill"/>, so
    /// that their positions match the filled part.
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

        // if the progress bar contains no level after its first one, it is full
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

    /// <param name="fraction">The position of the level on the progress bar, from 0 (left end) to 1 (right end).</param>
    public void DisplayItem(int level, bool isReached, float fraction)
    {
        Level.Text = level.ToString(CultureInfo.InvariantCulture);
        Level.Color = isReached ? ReachedLevelColor : LevelColor;
        DiamondChecked.Active = isReached;
        Object.AnchorMin = Object.AnchorMax = new(fraction, 0.5f);
    }
}
