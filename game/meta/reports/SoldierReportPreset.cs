namespace Game;

/// <summary>The kind of characters that replace the letters of a message that are not typed yet.</summary>
public enum ScrambleMode { None, All, Uppercase, Lowercase, Numerals, Custom }

/// <summary>A report that a character gives when the player reaches a unit level.</summary>
/// <param name="FeatureID">The feature to which the report belongs. The report is shown at the unit level that unlocks this
/// feature.</param>
/// <param name="FallbackLevel">The unit level at which the report is shown if it belongs to no feature.</param>
public sealed record SoldierReportEntry(SoldierReportPreset ReportPreset, string? FeatureID = null, int FallbackLevel = -1)
{
    public int Level =>
        string.IsNullOrWhiteSpace(FeatureID) ? FallbackLevel : GlobalData.Get<FeatureUnlockLevels>()!.GetUnlockLevel(FeatureID);
}

/// <summary>A report by a character. Each message is typed letter by letter, and then the player has to confirm it.</summary>
public sealed class SoldierReportPreset : DataAsset
{
    public Sprite? Avatar { get; init; }
    public Sprite? MessageIcon { get; init; }
    public bool RichTextEnabled { get; init; }
    public ScrambleMode ScrambleMode { get; init; }

    /// <summary>The characters that are shown until the real letters are typed, if the mode is <see cref="ScrambleMode.Custom"/>.</summary>
    public string ScrambleChars { get; init; } = "";
    public required IReadOnlyList<SoldierReportMessage> Messages { get; init; }
}

/// <param name="AvatarOverride">The picture of the speaker for this message; null to use the picture of the report.</param>
public sealed record SoldierReportMessage(GameModeTermSelector MessageTerm, Sprite? AvatarOverride = null, Sprite? MessageIconOverride = null);
