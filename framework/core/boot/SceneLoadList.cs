namespace Framework;

/// <summary>One scene for the boot loader.</summary>
public sealed record SceneSetup(SceneTemplate Scene)
{
    public bool SetActiveOnLoad { get; init; } = true;

    /// <summary>For scenes that only bring objects which stay.</summary>
    public bool UnloadAfterActivation { get; init; }

    /// <summary>With <see cref="UnloadAfterActivation"/>: the next scene waits until this one is gone.</summary>
    public bool WaitForUnloadToComplete { get; init; }

    /// <summary>The loader passes it over.</summary>
    public bool Disabled { get; init; }

    /// <summary>The scene's share of the whole progress.</summary>
    public float LoadPercentageWeight { get; init; } = 1;

    /// <summary>Waits for what the root objects of the scene have to load.</summary>
    public bool RunLoadingRoutines { get; init; }
}

public sealed class SceneLoadList : DataAsset
{
    public required IReadOnlyList<SceneSetup> ScenesToLoad { get; init; }
}
