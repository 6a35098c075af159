namespace Game;

/// <summary>What stands in the place of letters that are not typed yet.</summary>
public enum ScrambleMode { None, All, Uppercase, Lowercase, Numerals, Custom }

/// <summary>Somebody has something to say when the player has made a unit of some level.</summary>
/// <param name="FeatureID">It belongs to this feature, and comes when that opens.</param>
/// <param name="FallbackLevel">For one that belongs to none.</param>
public sealed record SoldierReportEntry(SoldierReportPreset ReportPreset, string? FeatureID = null, int FallbackLevel = -1)
{
    public int Level =>
        string.IsNullOrWhiteSpace(FeatureID) ? FallbackLevel : GlobalData.Get<FeatureUnlockLevels>()!.GetUnlockLevel(FeatureID);
}

/// <summary>Who speaks, and his lines. Each is typed, and waits for the player.</summary>
public sealed class SoldierReportPreset : DataAsset
{
    public Sprite? Avatar { get; init; }
    public Sprite? MessageIcon { get; init; }
    public bool RichTextEnabled { get; init; }
    public ScrambleMode ScrambleMode { get; init; }

    /// <summary>The letters that the custom mode scrambles with.</summary>
    public string ScrambleChars { get; init; } = "";
    public required IReadOnlyList<SoldierReportMessage> Messages { get; init; }
}

/// <param name="AvatarOverride">None for those of the preset, like the icon.</param>
public sealed record SoldierReportMessage(GameModeTermSelector MessageTerm, Sprite? AvatarOverride = null, Sprite? MessageIconOverride = null);
