namespace Game;

/// <summary>The layout of the banner that presents a new feature: the positions of its parts, and their sizes after growing.</summary>
public sealed class FeatureUnlockAnimLayoutPreset : DataAsset
{
    public required UiRectSnapshot BgBar { get; init; }
    public required UiRectSnapshot Icon { get; init; }
    public required UiRectSnapshot Title { get; init; }
    public required UiRectSnapshot Subtitle { get; init; }

    /// <summary>The flash when the icon arrives at its target. Only the size counts, because the flash is moved to the target.</summary>
    public required UiRectSnapshot Glow { get; init; }
    public bool SubtitleActive { get; init; } = true;
}
