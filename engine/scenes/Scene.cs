namespace Engine;

/// <summary>An opened copy of a scene. Several copies of the same scene can be open.</summary>
public sealed class Scene(string name)
{
    internal List<SceneObject> RootList { get; } = [];

    public string Name => name;
    public bool IsOpen { get; internal set; }

    /// <summary>The objects of the scene that have no parent, in the order of their <see cref="SceneObject.Index"/>.</summary>
    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>Adds an object with all its children to the scene, and activates the components of the active objects.</summary>
    public SceneObject Add(SceneObject root)
    {
        Add([root]);
        return root;
    }

    /// <summary>
    /// Adds several objects with their children to the scene. First calls <see cref="Component.OnCreated"/> on all components of the active
    /// objects, then <see cref="Component.OnEnabled"/> on the enabled components.
    /// </summary>
    internal void Add(ReadOnlySpan<SceneObject> roots)
    {
        foreach (var root in roots) root.Enter(this);
        Run.Current.Activate(roots);
    }
}
