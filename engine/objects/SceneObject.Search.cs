using System.Diagnostics.CodeAnalysis;

namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>Returns the first component on this object that is of the given class or interface, or null.</summary>
    public T? Get<T>() where T : class
    {
        for (int i = 0; i < _components.Count; i++)
            if (_components[i] is T found && CanFind(_components[i])) return found;
        return null;
    }

    public void GetAll<T>(List<T> found) where T : class
    {
        for (int i = 0; i < _components.Count; i++)
            if (_components[i] is T one && CanFind(_components[i])) found.Add(one);
    }

    /// <summary>
    /// Whether searches may return a component or child of this object. Destroyed ones are skipped, unless this object is destroyed itself.
    /// </summary>
    bool CanFind(EngineObject part) => !part.IsDestroyed || IsDestroyed;

    /// <summary>Returns the nearest component of this type on this object or above it in the tree, or null.</summary>
    public T? GetComponentInParent<T>(bool inactive = false) where T : class
    {
        for (var sceneObject = this; sceneObject is not null; sceneObject = sceneObject.Parent)
            if ((inactive || sceneObject.ActiveInHierarchy) && sceneObject.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>
    /// Returns the nearest component of this type on this object or above it in the tree, or null. Searches inactive objects, too.
    /// </summary>
    public T? GetComponentInParents<T>() where T : class => GetComponentInParent<T>(inactive: true);

    public bool TryGetComponentInParent<T>([NotNullWhen(true)] out T? found) where T : class =>
        (found = GetComponentInParent<T>()) != null;

    /// <summary>Returns the first component of this type on this object or below it in the tree, or null.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInHierarchy) return null;
        if (Get<T>() is { } own) return own;
        for (int i = 0; i < ChildCount; i++)
            if (CanFind(_children![i]) && _children[i].GetInChildren<T>(inactive) is { } found) return found;
        return null;
    }

    public void GetComponentsWithChildren<T>(List<T> found, bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInHierarchy) return;
        GetAll(found);
        for (int i = 0; i < ChildCount; i++)
            if (CanFind(_children![i])) _children[i].GetComponentsWithChildren(found, inactive);
    }

    /// <summary>Returns the first component of this type in all open scenes, or null.</summary>
    public static T? FindFirst<T>(bool inactive = false) where T : class
    {
        foreach (var scene in Scenes.Opened)
            foreach (var root in scene.Roots)
                if (!root.IsDestroyed && root.GetInChildren<T>(inactive) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in Scenes.Opened)
            foreach (var root in scene.Roots)
                if (!root.IsDestroyed) root.GetComponentsWithChildren(found, inactive);
        return found;
    }
}
