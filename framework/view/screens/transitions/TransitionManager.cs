namespace Framework;

/// <summary>How one screen follows another.</summary>
public sealed record TransitionPreset
{
    /// <summary>None for the very first change.</summary>
    public string? FromScreen { get; init; }
    public string? ToScreen { get; init; }

    /// <summary>The old screen is gone before the new one begins to load.</summary>
    public bool WaitForUnloadBeforeLoad { get; init; }

    /// <summary>For the new screen to settle.</summary>
    public int WaitFramesAfterLoad { get; init; } = 2;

    /// <summary>Made anew for each change. None for a plain one.</summary>
    public Func<AScreenTransition>? Transition { get; init; }
}

/// <summary>Knows what each change of screens looks like.</summary>
public class TransitionManager : AService<TransitionManager>
{
    /// <summary>The first one for a pair of screens counts.</summary>
    public IReadOnlyList<TransitionPreset> TransitionPresets { get; init; } = [];

    /// <summary>The transition between all other screens.</summary>
    public TransitionPreset? DefaultTransition { get; init; }

    /// <returns>None for a plain change.</returns>
    public virtual TransitionPreset? PrepareTransition(string? oldScreenName, string newScreenName) =>
        TransitionPresets.FirstOrDefault(preset => preset.FromScreen == oldScreenName && preset.ToScreen == newScreenName)
        ?? DefaultTransition;
}
