using System.Collections;

namespace Engine;

/// <summary>
/// A named place in the tree that carries components. Enumerable only for the initialiser syntax:
/// <c>new SceneObject("Panel", Rect.Fill()) { new Image(), child }</c>.
/// </summary>
public sealed partial class SceneObject : EngineObject, IEnumerable
{
    readonly List<Component> _components = new(4);
    List<SceneObject>? _children;
    bool _active;

    public SceneObject(string name, Rect? rect = null, bool active = true)
    {
        Name = name;
        _active = ActiveInHierarchy = active;
        Rect = rect ?? Rect.Centre(0, 0);
    }

    public string Name { get; set; }

    /// <summary>By which others find it, whatever its name is.</summary>
    public string Tag { get; set; } = "";

    /// <summary>0 to 31; pictures of the screen can leave layers out.</summary>
    public int Layer { get; set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>The scene of the root; none while the tree is not in the game.</summary>
    public Scene? Scene { get; private set; }

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>In the game and active: its components have come to life.</summary>
    internal bool IsLive => ActiveInHierarchy && Scene is not null;

    internal List<Component> Components => _components;

    public string Path => Parent is null ? Name : Parent.Path + "/" + Name;

    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value) return;
            bool wasLive = IsLive;
            _active = value;
            RefreshActivity();
            RefreshLife(wasLive);
        }
    }

    public int ChildCount => _children?.Count ?? 0;

    public SceneObject Child(int index) => _children![index];

    /// <summary>Place among the siblings, which is the order of drawing. Set beyond the last it becomes the last.</summary>
    public int Index
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            TreeChanged();
        }
    }

    List<SceneObject>? Siblings => Parent is null ? Scene?.RootList : Parent._children;

    /// <summary>Adds a fresh component to this object. One that came with an object of its own brings that as a child.</summary>
    public T Add<T>(T component) where T : Component
    {
        if (component.ObjectOrNull is { } own)
        {
            Add(own);
            return component;
        }
        component.ObjectOrNull = this;
        _components.Add(component);
        component.OnAttached();
        TreeChanged();
        if (IsLive) Run.Current.Activate(component);
        return component;
    }

    /// <summary>The component is made, created and enabled inside this call.</summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    public Component Add(Type component) => Add((Component)Activator.CreateInstance(component)!);

    public void Add(SceneObject child)
    {
        if (child.Parent is { } other) throw new InvalidOperationException($"\"{child.Path}\" already stands under \"{other.Path}\".");
        child.SetParent(this);
    }

    IEnumerator IEnumerable.GetEnumerator() => (_children ?? []).GetEnumerator();

    /// <param name="parent">None makes it a root of its scene.</param>
    /// <param name="keepPlacement">True keeps its place in the world, false the values it was set to.</param>
    public void SetParent(SceneObject? parent, bool keepPlacement = false)
    {
        if (!ReferenceEquals(parent, Parent)) Move(parent, parent is null ? Scene : parent.Scene, keepPlacement);
    }

    /// <summary>Puts it under another parent, or among the roots of a scene.</summary>
    internal void Move(SceneObject? parent, Scene? scene, bool keepPlacement)
    {
        if (IsDestroyed) return; // it ends where it stands
        for (var above = parent; above is not null; above = above.Parent)
            if (ReferenceEquals(above, this)) throw new InvalidOperationException($"\"{Path}\" cannot lie in its own \"{parent!.Path}\".");

        var (position, rotation, scale) = keepPlacement ? (Position, Rotation, WorldScale) : default;
        bool wasLive = IsLive, isTold = !ReferenceEquals(parent, Parent) && (Scene ?? scene) is not null;
        Stand(parent, scene);
        if (keepPlacement) (Position, Rotation, WorldScale) = (position, rotation, scale);
        if (isTold) Run.Current.NotifyParentChanged(this);
        RefreshLife(wasLive);
    }

    /// <summary>Makes a fresh tree part of the game; it is brought to life by the caller.</summary>
    internal void Enter(Scene scene)
    {
        if (Parent is not null || Scene is not null) throw new InvalidOperationException($"\"{Path}\" already stands in the game.");
        Stand(null, scene);
    }

    void Stand(SceneObject? parent, Scene? scene)
    {
        TreeChanged(); // that which it leaves
        Siblings?.Remove(this);
        Parent = parent;
        SetScene(scene);
        if (parent is not null) parent._children ??= new(4);
        Siblings?.Add(this);
        TreeChanged();
        PlacementChanged();
        RefreshActivity();
    }

    /// <summary>Takes the object out of its parent or scene for good.</summary>
    internal void Leave()
    {
        Siblings?.Remove(this);
        Parent = null;
        TreeChanged();
        SetScene(null);
    }

    /// <summary>Whoever keeps a reading of the game's tree has to read it again.</summary>
    internal void TreeChanged()
    {
        if (Scene is not null) Run.Current.TreeVersion++;
    }

    void SetScene(Scene? scene)
    {
        if (Scene == scene) return;
        Scene = scene;
        for (int i = 0; i < ChildCount; i++) _children![i].SetScene(scene);
    }

    /// <summary>Brings the cached activity of the subtree up to date.</summary>
    void RefreshActivity()
    {
        bool active = _active && (Parent?.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy) return;
        SetActivity(active);
        TreeChanged();
    }

    void SetActivity(bool active)
    {
        ActiveInHierarchy = active;
        for (int i = 0; i < ChildCount; i++)
            if (_children![i]._active) _children[i].SetActivity(active);
    }

    /// <summary>Runs the hooks that follow from a change of activity or scene, once all of it is stored.</summary>
    void RefreshLife(bool wasLive)
    {
        if (IsLive == wasLive) return;
        if (wasLive) Run.Current.Deactivate(this);
        else Run.Current.Activate(this);
    }
}
