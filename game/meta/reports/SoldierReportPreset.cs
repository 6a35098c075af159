namespace Game;

/// <summary>What stands in the place of letters that are not typed yet.</summary>
public enum ScrambleMode { None, All, Uppercase, Lowercase, Numerals, Custom }

/// <summary>Somebody has something to say when the player has made a unit of that level.</summary>
/// <param name="Level">None for the level at which a feature opens.</param>
public sealed record SoldierReportEntry(int? Level, SoldierReportPreset ReportPreset, string? FeatureID = null)
{
    public bool IsFor(int level) => level == (Level ?? GlobalData.Get<FeatureUnlockLevels>()!.GetUnlockLevel(FeatureID!));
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
