using System.Collections;

namespace Engine;

/// <summary>
/// A named object in the scene tree, with components and child objects. It is enumerable only to allow collection initialisers:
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

    /// <summary>A label by which other code can find the object, whatever its name is.</summary>
    public string Tag { get; set; } = "";

    /// <summary>
    /// The layer of an outermost canvas, from 0 to 31. Cameras and screenshots can leave out layers. On other objects, the value has no
    /// effect.
    /// </summary>
    public int Layer { get; set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>
    /// The scene to which the object belongs. Null before the object is added to a scene, and after the <see cref="Component.OnDestroyed"/>
    /// hooks of its components have run.
    /// </summary>
    public Scene? Scene { get; private set; }

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>Whether the object is active and belongs to a scene, so that its components run.</summary>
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

    /// <summary>
    /// The index of the object among its siblings. Siblings with a higher index are drawn above it, unless a <see cref="Canvas"/> has its
    /// own sorting order. If the index is set beyond the last one, the object becomes the last one.
    /// </summary>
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

    /// <summary>
    /// Adds a component to this object. If the component already belongs to another object, that object is added as a child instead.
    /// </summary>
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

    /// <summary>
    /// Creates a component and adds it. If this object is active in a scene, the component's <see cref="Component.OnCreated"/> and
    /// <see cref="Component.OnEnabled"/> run before this method returns.
    /// </summary>
    public T Add<T>() where T : Component, new() => Add(new T());

    public Component Add(Type component) => Add((Component)Activator.CreateInstance(component)!);

    public void Add(SceneObject child)
    {
        if (child.Parent is { } other) throw new InvalidOperationException($"\"{child.Path}\" already stands under \"{other.Path}\".");
        child.SetParent(this);
    }

    IEnumerator IEnumerable.GetEnumerator() => (_children ?? []).GetEnumerator();

    /// <param name="parent">The new parent, or null to make the object a root of its scene.</param>
    /// <param name="keepPlacement">True to keep position, rotation and scale in the world, false to keep the values relative to the
    /// parent.</param>
    public void SetParent(SceneObject? parent, bool keepPlacement = false)
    {
        if (!ReferenceEquals(parent, Parent)) Move(parent, parent is null ? Scene : parent.Scene, keepPlacement);
    }

    /// <summary>Moves the object to another parent, or to the roots of a scene if <paramref name="parent"/> is null.</summary>
    internal void Move(SceneObject? parent, Scene? scene, bool keepPlacement)
    {
        if (IsDestroyed) return; // a destroyed object keeps its parent and its scene until its OnDestroyed hooks have run
        for (var above = parent; above is not null; above = above.Parent)
            if (ReferenceEquals(above, this)) throw new InvalidOperationException($"\"{Path}\" cannot lie in its own \"{parent!.Path}\".");

        var (position, rotation, scale) = keepPlacement ? (Position, Rotation, WorldScale) : default;
        bool wasLive = IsLive, notifiesComponents = !ReferenceEquals(parent, Parent) && (Scene ?? scene) is not null;
        Attach(parent, scene);
        if (keepPlacement) (Position, Rotation, WorldScale) = (position, rotation, scale);
        if (notifiesComponents) Run.Current.NotifyParentChanged(this);
        RefreshLife(wasLive);
    }

    /// <summary>
    /// Adds a new object with its children to a scene, where it has no parent. The caller then has to activate the components of all these
    /// objects.
    /// </summary>
    internal void Enter(Scene scene)
    {
        if (Parent is not null || Scene is not null) throw new InvalidOperationException($"\"{Path}\" already stands in the game.");
        Attach(null, scene);
    }

    void Attach(SceneObject? parent, Scene? scene)
    {
        TreeChanged(); // before the object leaves its scene, because the call has no effect outside of a scene
        Siblings?.Remove(this);
        Parent = parent;
        SetScene(scene);
        if (parent is not null) parent._children ??= new(4);
        Siblings?.Add(this);
        TreeChanged();
        PlacementChanged();
        RefreshActivity();
    }

    /// <summary>Removes the destroyed object from its parent or scene.</summary>
    internal void Leave()
    {
        Siblings?.Remove(this);
        Parent = null;
        TreeChanged();
        SetScene(null);
    }

    /// <summary>Marks everything that is derived from the scene tree as outdated, such as the drawing order.</summary>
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

    /// <summary>Updates <see cref="ActiveInHierarchy"/> of this object and of all objects below it in the tree.</summary>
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

    /// <summary>
    /// Activates or deactivates the components if <see cref="IsLive"/> has changed. To be called last when the parent, the scene or
    /// <see cref="Active"/> changes.
    /// </summary>
    void RefreshLife(bool wasLive)
    {
        if (IsLive == wasLive) return;
        if (wasLive) Run.Current.Deactivate(this);
        else Run.Current.Activate(this);
    }
}
