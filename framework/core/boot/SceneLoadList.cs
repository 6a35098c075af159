namespace Framework;

/// <summary>A scene for the <see cref="GameLoader"/>, with the settings for loading it.</summary>
public sealed record SceneSetup(SceneTemplate Scene)
{
    public bool SetActiveOnLoad { get; init; } = true;

    /// <summary>
    /// Whether the scene is unloaded as soon as it has loaded. Useful for a scene that only creates objects which are kept across scenes.
    /// </summary>
    public bool UnloadAfterActivation { get; init; }

    /// <summary>
    /// Whether the loader waits until this scene is unloaded before it loads the next one. Only used with
    /// <see cref="UnloadAfterActivation"/>.
    /// </summary>
    public bool WaitForUnloadToComplete { get; init; }

    /// <summary>Whether the loader skips this scene.</summary>
    public bool Disabled { get; init; }

    /// <summary>The weight of this scene in the loading progress.</summary>
    public float LoadPercentageWeight { get; init; } = 1;

    /// <summary>Whether to run the loading routines on the scene's root objects and to wait for them.</summary>
    public bool RunLoadingRoutines { get; init; }
}

public sealed class SceneLoadList : DataAsset
{
    public required IReadOnlyList<SceneSetup> ScenesToLoad { get; init; }
}
