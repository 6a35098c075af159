namespace Engine;

/// <summary>Describes a scene that can be loaded: its name, its objects, and the resources to load with them.</summary>
public sealed class SceneTemplate(string name, Func<IEnumerable<SceneObject>> build)
{
    public string Name => name;

    /// <summary>
    /// Returns the resources to load with the scene. They can include resources for later scenes. Called when loading begins.
    /// </summary>
    public Func<IEnumerable<Resource>> Resources { get; init; } = () => [];

    /// <summary>
    /// Whether the scene opens only after its resources are loaded. False for the loading screen, which the player sees in the meantime.
    /// </summary>
    public bool WaitsForResources { get; init; } = true;

    internal IEnumerable<SceneObject> Build() => build();
}
