using System.Globalization;

namespace Game;

/// <summary>Shows a unit that is so many levels above the best one that the player has.</summary>
public sealed class OffsetUnitDisplay : AAutoGameModeBehaviour
{
    public Image? UnitImage { get; init; }
    public Label? LevelNumber { get; init; }
    public string LevelPrefix { get; init; } = "Lv.";

    /// <summary>0 for the best one itself. Below the first unit there is none, so that one stands in.</summary>
    public int LevelOffset { get; init; } = 1;

    /// <summary>Always the same one instead.</summary>
    public int? Level { get; init; }

    protected override void OnGameModeLinked()
    {
        Subscribe(Event.Of<EventNewUnitLevelDiscovered>(), OnNewLevelDiscovered);
        Refresh();
    }

    void OnNewLevelDiscovered(EventNewUnitLevelDiscovered discovered) => Refresh();

    /// <summary>Beyond the last level it keeps what it showed.</summary>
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
