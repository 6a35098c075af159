namespace Engine;

/// <summary>An opened copy of a scene. Two copies of one name can be open.</summary>
public sealed class Scene(string name)
{
    internal List<SceneObject> RootList { get; } = [];

    public string Name => name;
    public bool IsOpen { get; internal set; }

    /// <summary>Its outermost objects, in their order.</summary>
    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>Brings a tree into the game.</summary>
    public SceneObject Add(SceneObject root)
    {
        Add([root]);
        return root;
    }

    /// <summary>All of the trees are created before any of them is enabled.</summary>
    internal void Add(ReadOnlySpan<SceneObject> roots)
    {
        foreach (var root in roots) root.Enter(this);
        Run.Current.Activate(roots);
    }
}
