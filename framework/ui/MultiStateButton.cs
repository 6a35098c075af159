namespace Framework;

/// <summary>A helper for buttons that show different objects in each of their states.</summary>
public static class MultiStateButton
{
    /// <summary>Activates the objects that belong to at least one active state, and deactivates all others.</summary>
    public static void UpdateObjsStateLists(params ReadOnlySpan<(IReadOnlyList<SceneObject> Objects, bool IsActive)> states)
    {
        foreach (var (objects, _) in states)
            foreach (var sceneObject in objects) sceneObject.Active = IsInActiveState(sceneObject, states);
    }

    static bool IsInActiveState(SceneObject sceneObject, ReadOnlySpan<(IReadOnlyList<SceneObject> Objects, bool IsActive)> states)
    {
        foreach (var (objects, isActive) in states)
            if (isActive && objects.Contains(sceneObject)) return true;
        return false;
    }
}
