using System.Diagnostics.CodeAnalysis;

namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>The first component of a class or interface on this object.</summary>
    public T? Get<T>() where T : class
    {
        for (int i = 0; i < _components.Count; i++)
            if (_components[i] is T found && Knows(_components[i])) return found;
        return null;
    }

    public void GetAll<T>(List<T> found) where T : class
    {
        for (int i = 0; i < _components.Count; i++)
            if (_components[i] is T one && Knows(_components[i])) found.Add(one);
    }

    /// <summary>What is destroyed is found no more, but still answers about itself.</summary>
    bool Knows(EngineObject part) => !part.IsDestroyed || IsDestroyed;

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetComponentInParent<T>(bool inactive = false) where T : class
    {
        for (var sceneObject = this; sceneObject is not null; sceneObject = sceneObject.Parent)
            if ((inactive || sceneObject.ActiveInHierarchy) && sceneObject.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The nearest one on this object or above it, on inactive objects too.</summary>
    public T? GetComponentInParents<T>() where T : class => GetComponentInParent<T>(inactive: true);

    public bool TryGetComponentInParent<T>([NotNullWhen(true)] out T? found) where T : class =>
        (found = GetComponentInParent<T>()) != null;

    /// <summary>The first one on this object or below it.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInHierarchy) return null;
        if (Get<T>() is { } own) return own;
        for (int i = 0; i < ChildCount; i++)
            if (Knows(_children![i]) && _children[i].GetInChildren<T>(inactive) is { } found) return found;
        return null;
    }

    public void GetComponentsWithChildren<T>(List<T> found, bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInHierarchy) return;
        GetAll(found);
        for (int i = 0; i < ChildCount; i++)
            if (Knows(_children![i])) _children[i].GetComponentsWithChildren(found, inactive);
    }

    /// <summary>The first of a type in all opened scenes.</summary>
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
