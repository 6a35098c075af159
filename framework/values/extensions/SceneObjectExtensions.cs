namespace Framework;

/// <summary>Methods that search or change an object together with the objects below it.</summary>
public static class SceneObjectExtensions
{
    static readonly char[] Splitters = ['/', '\\'];

    /// <summary>
    /// Returns the components of a type on an object and below it. Does not search below an object that has such a component.
    /// </summary>
    public static List<T> GetTopComponentsInChildren<T>(this SceneObject sceneObject, List<T>? found = null) where T : class
    {
        found ??= [];
        if (sceneObject.Get<T>() is { } own) found.Add(own);
        else
            for (int i = 0; i < sceneObject.ChildCount; i++) sceneObject.Child(i).GetTopComponentsInChildren(found);
        return found;
    }

    /// <summary>Returns all components of a type in the whole tree to which the object belongs.</summary>
    public static List<T> GetComponentsInHierarchy<T>(this SceneObject sceneObject, bool includeInactive = false) where T : class
    {
        while (sceneObject.Parent != null) sceneObject = sceneObject.Parent;
        var found = new List<T>();
        sceneObject.GetComponentsWithChildren(found, includeInactive);
        return found;
    }

    /// <summary>
    /// Returns the first component of a type whose object is active and has the given name. Searches the object itself, too.
    /// </summary>
    public static T? GetComponentInChildrenByName<T>(this SceneObject sceneObject, string name) where T : Component
    {
        var found = new List<T>();
        sceneObject.GetComponentsWithChildren(found);
        return found.Find(component => component.Name == name);
    }

    /// <summary>Returns all active objects with a tag in the opened scenes, sorted by their names.</summary>
    public static List<SceneObject> FindSceneObjectsOfTag(string tag)
    {
        var found = new List<SceneObject>();
        foreach (var root in Scenes.Opened.SelectMany(static scene => scene.Roots))
            root.RunOnChildrenRecursive(sceneObject => { if (sceneObject.Tag == tag) found.Add(sceneObject); }, includeInactive: false);
        return [.. found.OrderBy(static sceneObject => sceneObject.Name, StringComparer.CurrentCulture)];
    }

    /// <summary>Returns the first direct child with a tag, or null.</summary>
    public static SceneObject? FindChildByTag(this SceneObject? parent, string tag) =>
        parent == null || tag == "" ? null : parent.GetChildren().FirstOrDefault(child => child.Tag == tag);

    public static T GetOrAddComponent<T>(this SceneObject sceneObject) where T : Component, new() => sceneObject.GetOrAddComponent<T, T>();

    public static T GetOrAddComponent<T>(this SceneObject sceneObject, out bool newlyAdded) where T : Component, new()
    {
        newlyAdded = sceneObject.Get<T>() == null;
        return sceneObject.GetOrAddComponent<T>();
    }

    /// <summary>Returns the component that has the base type, or adds one of the concrete type.</summary>
    public static TBase GetOrAddComponent<TConcrete, TBase>(this SceneObject sceneObject)
        where TConcrete : Component, TBase, new() where TBase : class => sceneObject.Get<TBase>() ?? sceneObject.Add<TConcrete>();

    public static Component GetOrAddComponent(this SceneObject sceneObject, Type component)
    {
        var all = new List<Component>();
        sceneObject.GetAll(all);
        return all.Find(component.IsInstanceOfType) ?? sceneObject.Add(component);
    }

    public static void SetActive(this IEnumerable<SceneObject>? sceneObjects, bool active)
    {
        foreach (var sceneObject in sceneObjects ?? []) sceneObject.Active = active;
    }

    public static void SetLayer(this SceneObject sceneObject, int layer, bool includeChildren = false)
    {
        sceneObject.Layer = layer;
        if (includeChildren) sceneObject.RunOnChildrenRecursive(child => child.Layer = layer);
    }

    /// <summary>Runs an action for the object itself and then for all objects below it.</summary>
    public static void RunOnChildrenRecursive(this SceneObject? sceneObject, Action<SceneObject> action, bool includeInactive = true)
    {
        if (sceneObject == null || !includeInactive && !sceneObject.ActiveInHierarchy) return;
        action(sceneObject);
        for (int i = 0; i < sceneObject.ChildCount; i++) sceneObject.Child(i).RunOnChildrenRecursive(action, includeInactive);
    }

    /// <param name="path">The names of the objects from the root on, such as "Root/Panel/Button".</param>
    public static SceneObject? FindIncludingInactiveInAnyOpenedScene(string? path) =>
        Scenes.Opened.Select(scene => FindIncludingInactiveInScene(path, scene)).FirstOrDefault(found => found != null);

    /// <inheritdoc cref="FindIncludingInactiveInAnyOpenedScene"/>
    public static SceneObject? FindIncludingInactiveInScene(string? path, Scene? scene)
    {
        if (string.IsNullOrEmpty(path) || scene is not { IsOpen: true }) return null;
        string[] names = path[(Splitters.Contains(path[0]) ? 1 : 0)..].Split(Splitters);
        return scene.Roots.Select(root => Find(root, names)).FirstOrDefault(found => found != null);
    }

    /// <inheritdoc cref="FindIncludingInactiveInAnyOpenedScene"/>
    public static SceneObject? FindIncludingInactiveInScene(string? path, string? sceneName) =>
        FindIncludingInactiveInScene(path, Scenes.Opened.FirstOrDefault(scene => scene.Name == sceneName));

    static SceneObject? Find(SceneObject sceneObject, ReadOnlySpan<string> names)
    {
        if (sceneObject.Name != names[0]) return null;
        if (names.Length == 1) return sceneObject;
        for (int i = 0; i < sceneObject.ChildCount; i++)
            if (Find(sceneObject.Child(i), names[1..]) is { } found) return found;
        return null;
    }
}
