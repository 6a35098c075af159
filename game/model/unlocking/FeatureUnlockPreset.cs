namespace Game;

/// <summary>The settings of the banner that presents a new feature or an event.</summary>
public sealed class FeatureUnlockPreset
{
    static readonly PerRun<Signal<FeatureUnlockPreset>> Signal = new(() => new());

    /// <summary>Dispatched when a banner should present a newly unlocked feature, or an event that has opened or comes next.</summary>
    public static Signal<FeatureUnlockPreset> UnlockSignal => Signal.Value;

    public required GameModeTermSelector FeatureName { get; init; }

    /// <summary>
    /// The id of the feature's icon in the skin of the current game mode. If the skin has no such icon, <see cref="FeatureIconFallback"/>
    /// is shown.
    /// </summary>
    public GameModeSpriteID? FeatureIconID { get; set; }
    public Sprite? FeatureIconFallback { get; set; }
    public float FeatureIconScale { get; init; } = 1;

    /// <summary>The subtitle of the banner that presents the feature; null for the usual subtitle.</summary>
    public GameModeTermSelector? SubtitleUnlockedTermOverride { get; init; }

    /// <summary>The layout of the banner that presents the feature; null for the usual layout.</summary>
    public FeatureUnlockAnimLayoutPreset? LayoutPresetOverride { get; init; }

    /// <summary>The object to which the feature's icon flies, normally the feature's button.</summary>
    public required SceneObject FlyInTarget { get; init; }

    /// <summary>
    /// Whether <see cref="FlyInTarget"/> is hidden until the feature's icon arrives there. If the banner that presents the feature cannot
    /// appear at once, the target stays visible.
    /// </summary>
    public bool HideTargetUntilAnimFinished { get; init; }

    /// <summary>
    /// Returns whether the banner about a feature or an event is still up to date. Null if the banner cannot become outdated.
    /// </summary>
    public Func<bool>? IsStillTrue { get; init; }

    public Sprite? FeatureIcon =>
        GameMode.Current?.Definition.GameModeSkin.Elements.TryGet(FeatureIconID, out var icon) == true ? icon : FeatureIconFallback;

    /// <summary>
    /// Whether everything is set that is needed to present the feature to the player: its icon, its name, and the target to which the icon
    /// flies.
    /// </summary>
    public bool IsValid => FeatureIcon != null && FlyInTarget != null && FeatureName.Term != "";

    /// <summary>Replaces the feature's icon. The new icon is the same in all game modes.</summary>
    public void OverrideFeatureIcon(Sprite icon) => (FeatureIconID, FeatureIconFallback) = (null, icon);

    public void Animate() => UnlockSignal.Dispatch(this);
}
