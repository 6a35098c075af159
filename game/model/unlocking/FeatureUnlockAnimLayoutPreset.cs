namespace Game;

/// <summary>Where the parts of the banner for new features stand, and how large they grow.</summary>
public sealed class FeatureUnlockAnimLayoutPreset : DataAsset
{
    public required UiRectSnapshot BgBar { get; init; }
    public required UiRectSnapshot Icon { get; init; }
    public required UiRectSnapshot Title { get; init; }
    public required UiRectSnapshot Subtitle { get; init; }

    /// <summary>It flashes where the icon arrives, wherever that is.</summary>
    public required UiRectSnapshot Glow { get; init; }
    public bool SubtitleActive { get; init; } = true;
}
