namespace Game.Visuals.Skins;

/// <summary>The look of one game mode.</summary>
public abstract class AGameModeSkin : DataAsset
{
    /// <summary>The beginning of the names of the files that a mode with this look saves.</summary>
    public required string EventGameModePrefix { get; init; }

    public Template? BackgroundTemplate { get; init; }
    public Template? EarningAreaTemplate { get; init; }
    public Template? SlotManagerTemplate { get; init; }
    public Template? RoadSlotManagerTemplate { get; init; }
    public Template? MainButtonsTemplate { get; init; }
    public Template? SideButtonsTemplate { get; init; }
    public Template? MainCurrencyDisplayTemplate { get; init; }
    public Template? PlayerProfileLevelUpTemplate { get; init; }
    public Template? UnitProgressDisplayTemplate { get; init; }

    /// <summary>Covers the screen while the game changes to this look.</summary>
    public Sprite? SplashScreen { get; init; }

    public abstract int GetUnitSkinCount();
}
