namespace Framework;

/// <summary>What concerns whole trees of objects.</summary>
public static class SceneObjectExtensions
{
    static readonly char[] Splitters = ['/', '\\'];

    /// <summary>The uppermost ones on the object and below it: nothing below a match is searched.</summary>
    public static List<T> GetTopComponentsInChildren<T>(this SceneObject place, List<T>? found = null) where T : class
    {
        found ??= [];
        if (place.Get<T>() is { } own) found.Add(own);
        else
            for (int i = 0; i < place.ChildCount; i++) place.Child(i).GetTopComponentsInChildren(found);
        return found;
    }

    /// <summary>Of the whole tree that the object belongs to, from its root on.</summary>
    public static List<T> GetComponentsInHierarchy<T>(this SceneObject place, bool includeInactive = false) where T : class
    {
        while (place.Parent != null) place = place.Parent;
        var found = new List<T>();
        place.GetAllDown(found, includeInactive);
        return found;
    }

    /// <summary>The first one on an active object of that name, which may be this one or any below it.</summary>
    public static T? GetComponentInChildrenByName<T>(this SceneObject place, string name) where T : Component
    {
        var found = new List<T>();
        place.GetAllDown(found);
        return found.Find(component => component.Name == name);
    }

    /// <summary>All active ones in the opened scenes, by their names.</summary>
    public static List<SceneObject> FindSceneObjectsOfTag(string tag)
    {
        var found = new List<SceneObject>();
        foreach (var root in Scenes.Opened.SelectMany(static scene => scene.Roots))
            root.RunOnChildrenRecursive(place => { if (place.Tag == tag) found.Add(place); }, includeInactive: false);
        return [.. found.OrderBy(static place => place.Name, StringComparer.CurrentCulture)];
    }

    /// <summary>The first one right below the object.</summary>
    public static SceneObject? FindChildByTag(this SceneObject? parent, string tag) =>
        parent == null || tag == "" ? null : parent.GetChildren().FirstOrDefault(child => child.Tag == tag);

    public static T GetOrAddComponent<T>(this SceneObject place) where T : Component, new() => place.GetOrAddComponent<T, T>();

    public static T GetOrAddComponent<T>(this SceneObject place, out bool newlyAdded) where T : Component, new()
    {
        newlyAdded = place.Get<T>() == null;
        return place.GetOrAddComponent<T>();
    }

    /// <summary>Whatever answers as the base type, else a new one of the concrete type.</summary>
    public static TBase GetOrAddComponent<TConcrete, TBase>(this SceneObject place)
        where TConcrete : Component, TBase, new() where TBase : class => place.Get<TBase>() ?? place.Add<TConcrete>();

    public static Component GetOrAddComponent(this SceneObject place, Type component)
    {
        var all = new List<Component>();
        place.GetAll(all);
        return all.Find(component.IsInstanceOfType) ?? place.Add(component);
    }

    public static void SetActive(this IEnumerable<SceneObject>? places, bool active)
    {
        foreach (var place in places ?? []) place.Active = active;
    }

    public static void SetLayer(this SceneObject place, int layer, bool includeChildren = false)
    {
        place.Layer = layer;
        if (includeChildren) place.RunOnChildrenRecursive(child => child.Layer = layer);
    }

    /// <summary>First with the object itself.</summary>
    public static void RunOnChildrenRecursive(this SceneObject? place, Action<SceneObject> action, bool includeInactive = true)
    {
        if (place == null || !includeInactive && !place.ActiveInHierarchy) return;
        action(place);
        for (int i = 0; i < place.ChildCount; i++) place.Child(i).RunOnChildrenRecursive(action, includeInactive);
    }

    /// <param name="path">From a root on, like "Root/Panel/Button".</param>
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

    static SceneObject? Find(SceneObject place, ReadOnlySpan<string> names)
    {
        if (place.Name != names[0]) return null;
        if (names.Length == 1) return place;
        for (int i = 0; i < place.ChildCount; i++)
            if (Find(place.Child(i), names[1..]) is { } found) return found;
        return null;
    }
}
