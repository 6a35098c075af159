namespace Game;

/// <summary>
/// The layout of the banner that presents a new feature: the positions of its parts, and their sizes at the end of the animation.
/// </summary>
public sealed class FeatureUnlockAnimLayoutPreset : DataAsset
{
    public required UiRectSnapshot BgBar { get; init; }
    public required UiRectSnapshot Icon { get; init; }
    public required UiRectSnapshot Title { get; init; }
    public required UiRectSnapshot Subtitle { get; init; }

    /// <summary>
    /// The size of the flash that appears when the new feature's icon arrives at <see cref="FeatureUnlockPreset.FlyInTarget"/>. The
    /// position is not used.
    /// </summary>
    public required UiRectSnapshot Glow { get; init; }
    public bool SubtitleActive { get; init; } = true;
}
