using System.Globalization;

namespace Game;

/// <summary>Shows the unit that is a given number of levels above the player's best unit, or the unit of a fixed level.</summary>
public sealed class OffsetUnitDisplay : AAutoGameModeBehaviour
{
    public Image? UnitImage { get; init; }
    public Label? LevelNumber { get; init; }
    public string LevelPrefix { get; init; } = "Lv.";

    /// <summary>
    /// How many levels the displayed unit is above the player's best unit. May be negative, but level 1 is the lowest that is displayed.
    /// </summary>
    public int LevelOffset { get; init; } = 1;

    /// <summary>The fixed level of the displayed unit; null to use <see cref="LevelOffset"/>.</summary>
    public int? Level { get; init; }

    protected override void OnGameModeLinked()
    {
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewLevelDiscovered);
        Refresh();
    }

    void OnNewLevelDiscovered(EventNewUnitLevelDiscovered discovered) => Refresh();

    /// <summary>
    /// Displays the unit with the level that <see cref="Level"/> or <see cref="LevelOffset"/> defines. If the game mode has no such unit,
    /// the previous unit stays visible.
    /// </summary>
    void Refresh()
    {
        int level = Level ?? Math.Max(1, GameMode!.Economy.CurrentLastUnitLevelDiscovered + LevelOffset);
        if (level <= GameMode!.Definition.GetMaxUnitLevel()) DisplayUnit(level);
    }

    public void DisplayUnit(int level)
    {
        if (UnitImage != null) UnitImage.Sprite = (GameMode ?? GameMode.Current!).GameModeSkin.GetUnitSkinByLevel(level).GetFrontSprite();
        if (LevelNumber != null) LevelNumber.Text = LevelPrefix + level.ToString(CultureInfo.InvariantCulture);
    }
}
