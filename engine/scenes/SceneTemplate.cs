namespace Engine;

/// <summary>A scene that can be loaded: a name, a recipe of its roots, and what they need.</summary>
public sealed class SceneTemplate(string name, Func<IEnumerable<SceneObject>> build)
{
    public string Name => name;

    /// <summary>Asked when the loading begins.</summary>
    public Func<IEnumerable<Resource>> Resources { get; init; } = () => [];

    /// <summary>False for the first scene: there is nothing to look at before.</summary>
    public bool WaitsForResources { get; init; } = true;

    internal IEnumerable<SceneObject> Build() => build();
}
