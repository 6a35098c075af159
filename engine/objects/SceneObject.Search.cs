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
    bool Knows(EngineObject part) => !part.Gone || Gone;

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetComponentInParent<T>(bool inactive = false) where T : class
    {
        for (var place = this; place is not null; place = place.Parent)
            if ((inactive || place.ActiveInHierarchy) && place.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The nearest one on this object or above it, on inactive objects too.</summary>
    public T? GetComponentInParents<T>() where T : class => GetComponentInParent<T>(inactive: true);

    public bool TryGetComponentInParent<T>([NotNullWhen(true)] out T? found) where T : class =>
        (found = GetComponentInParent<T>()) != null;

    /// <summary>The first one on this object or below it.</summary>
    public T? GetDown<T>(bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInHierarchy) return null;
        if (Get<T>() is { } own) return own;
        for (int i = 0; i < ChildCount; i++)
            if (Knows(_children![i]) && _children[i].GetDown<T>(inactive) is { } found) return found;
        return null;
    }

    public void GetAllDown<T>(List<T> found, bool inactive = false) where T : class
    {
        if (!inactive && !ActiveInHierarchy) return;
        GetAll(found);
        for (int i = 0; i < ChildCount; i++)
            if (Knows(_children![i])) _children[i].GetAllDown(found, inactive);
    }

    /// <summary>The first of a type in all opened scenes.</summary>
    public static T? First<T>(bool inactive = false) where T : class
    {
        foreach (var scene in Scenes.Opened)
            foreach (var root in scene.Roots)
                if (!root.Gone && root.GetDown<T>(inactive) is { } found) return found;
        return null;
    }

    public static List<T> All<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in Scenes.Opened)
            foreach (var root in scene.Roots)
                if (!root.Gone) root.GetAllDown(found, inactive);
        return found;
    }
}
