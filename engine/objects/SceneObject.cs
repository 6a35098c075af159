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

    /// <summary>0 to 31; pictures of the screen can leave layers out.</summary>
    public int Layer { get; set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>The scene of the root; none while the tree is not in the game.</summary>
    public Scene? Scene { get; internal set; }

    public bool ActiveInHierarchy { get; private set; }

    internal bool IsInGame { get; private set; }

    internal List<Component> Components => _components;

    public string Path => Parent is null ? Name : Parent.Path + "/" + Name;

    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value) return;
            _active = value;
            RefreshActivity();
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
        if (IsInGame && ActiveInHierarchy) Run.Current.BringToLife(component);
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

    /// <param name="parent">None makes it a root of the active scene.</param>
    /// <param name="keepPlacement">True keeps its place in the world, false the values it was set to.</param>
    public void SetParent(SceneObject? parent, bool keepPlacement = false)
    {
        for (var above = parent; above is not null; above = above.Parent)
            if (ReferenceEquals(above, this)) throw new InvalidOperationException($"\"{parent!.Path}\" lies in \"{Path}\" and cannot be its parent.");

        var (position, rotation, scale) = keepPlacement ? (Position, Rotation, WorldScale) : default;
        bool wasInGame = IsInGame, moves = !ReferenceEquals(parent, Parent);
        Siblings?.Remove(this);
        Parent = parent;
        if (parent is not null) (parent._children ??= new(4)).Add(this);
        else if (wasInGame) Scenes.Active.RootList.Add(this);
        SetScene(parent is null ? (wasInGame ? Scenes.Active : null) : parent.Scene, parent?.IsInGame ?? wasInGame);
        PlacementChanged();
        if (keepPlacement) (Position, Rotation, WorldScale) = (position, rotation, scale);
        RefreshActivity();
        if (moves && wasInGame) Run.Current.TellParentChanged(this);
    }

    internal void SetScene(Scene? scene, bool inGame)
    {
        if (Scene == scene && IsInGame == inGame) return;
        (Scene, IsInGame) = (scene, inGame);
        for (int i = 0; i < ChildCount; i++) _children![i].SetScene(scene, inGame);
    }

    /// <summary>Takes the object out of its parent or scene for good.</summary>
    internal void Leave()
    {
        Siblings?.Remove(this);
        Parent = null;
    }

    /// <summary>Brings the cached activity of the subtree up to date, then runs the hooks that follow from it.</summary>
    void RefreshActivity()
    {
        bool active = _active && (Parent?.ActiveInHierarchy ?? true), changed = active != ActiveInHierarchy;
        if (changed) SetActivity(active);
        if (!IsInGame) return;
        if (active) Run.Current.BringToLife(this);
        else if (changed) Run.Current.PutToRest(this);
    }

    void SetActivity(bool active)
    {
        ActiveInHierarchy = active;
        for (int i = 0; i < ChildCount; i++)
            if (_children![i]._active) _children[i].SetActivity(active);
    }
}
