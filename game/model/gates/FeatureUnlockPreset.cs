namespace Game;

/// <summary>How the opening of a feature is announced.</summary>
public sealed class FeatureUnlockPreset
{
    static readonly PerRun<Signal<FeatureUnlockPreset>> Signal = new(() => new());

    /// <summary>A feature has opened; the banner listens.</summary>
    public static Signal<FeatureUnlockPreset> UnlockSignal => Signal.Value;

    public required GameModeTermSelector FeatureName { get; init; }
    public required Sprite FeatureIcon { get; init; }
    public float FeatureIconScale { get; init; } = 1;

    /// <summary>None for the words of the banner itself.</summary>
    public GameModeTermSelector? Subtitle { get; init; }

    /// <summary>Where the feature lives from now on: the icon flies there.</summary>
    public required SceneObject FlyInTarget { get; init; }

    /// <summary>The target is only seen when the icon has arrived.</summary>
    public bool HideTargetUntilAnimFinished { get; init; }

    public void Animate() => UnlockSignal.Dispatch(this);
}
