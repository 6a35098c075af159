namespace Game;

/// <summary>How the opening of a feature is announced.</summary>
public sealed class FeatureUnlockPreset
{
    static readonly PerRun<Signal<FeatureUnlockPreset>> Signal = new(() => new());

    /// <summary>A feature has opened; the banner listens.</summary>
    public static Signal<FeatureUnlockPreset> UnlockSignal => Signal.Value;

    public required GameModeTermSelector FeatureName { get; init; }

    /// <summary>Of the mode that is played. Where its look has none, the other picture is shown.</summary>
    public GameModeSpriteID? FeatureIconID { get; set; }
    public Sprite? FeatureIconFallback { get; set; }
    public float FeatureIconScale { get; init; } = 1;

    /// <summary>None for the words of the banner itself.</summary>
    public GameModeTermSelector? SubtitleUnlockedTermOverride { get; init; }

    /// <summary>None for the layout of the banner itself.</summary>
    public FeatureUnlockAnimLayoutPreset? LayoutPresetOverride { get; init; }

    /// <summary>Where the feature lives from now on: the icon flies there.</summary>
    public required SceneObject FlyInTarget { get; init; }

    /// <summary>The target is only seen when the icon has arrived.</summary>
    public bool HideTargetUntilAnimFinished { get; init; }

    /// <summary>For news that time overtakes. They come alone, and are asked before.</summary>
    public Func<bool>? IsStillTrue { get; init; }

    public Sprite? FeatureIcon =>
        GameMode.Current?.Definition.GameModeSkin.Elements.TryGet(FeatureIconID, out var icon) == true ? icon : FeatureIconFallback;

    /// <summary>There is all that the banner needs.</summary>
    public bool IsValid => FeatureIcon != null && FlyInTarget != null && FeatureName.Term != "";

    /// <summary>Shows one picture in all modes.</summary>
    public void OverrideFeatureIcon(Sprite icon) => (FeatureIconID, FeatureIconFallback) = (null, icon);

    public void Animate() => UnlockSignal.Dispatch(this);
}
