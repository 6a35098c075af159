namespace Framework;

/// <summary>Defines how the game changes from one screen to another.</summary>
public sealed record TransitionPreset
{
    /// <summary>The name of the old screen, or null for the first change of screens.</summary>
    public string? FromScreen { get; init; }
    public string? ToScreen { get; init; }

    /// <summary>Whether to unload the old screen before the new one is loaded.</summary>
    public bool WaitForUnloadBeforeLoad { get; init; }

    /// <summary>The number of frames to wait after the new screen was loaded, so that its layout is complete.</summary>
    public int WaitFramesAfterLoad { get; init; } = 2;

    /// <summary>Creates the transition for a change of screens. Null for a change without animation.</summary>
    public Func<AScreenTransition>? Transition { get; init; }
}

/// <summary>Selects the transition for each change of screens.</summary>
public class TransitionManager : AService<TransitionManager>
{
    /// <summary>The transitions between certain screens. If several match, the first is used.</summary>
    public IReadOnlyList<TransitionPreset> TransitionPresets { get; init; } = [];

    /// <summary>The transition for all changes of screens that no preset in <see cref="TransitionPresets"/> matches.</summary>
    public TransitionPreset? DefaultTransition { get; init; }

    /// <returns>The transition, or null for a change without animation.</returns>
    public virtual TransitionPreset? PrepareTransition(string? oldScreenName, string newScreenName) =>
        TransitionPresets.FirstOrDefault(preset => preset.FromScreen == oldScreenName && preset.ToScreen == newScreenName)
        ?? DefaultTransition;
}
