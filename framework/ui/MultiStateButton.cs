namespace Framework;

/// <summary>For a button that shows other objects in each of its states.</summary>
public static class MultiStateButton
{
    /// <summary>An object is shown when any of the active states wants it.</summary>
    public static void UpdateObjsStateLists(params ReadOnlySpan<(IReadOnlyList<SceneObject> Objects, bool IsActive)> states)
    {
        foreach (var (objects, _) in states)
            foreach (var sceneObject in objects) sceneObject.Active = IsWanted(sceneObject, states);
    }

    static bool IsWanted(SceneObject sceneObject, ReadOnlySpan<(IReadOnlyList<SceneObject> Objects, bool IsActive)> states)
    {
        foreach (var (objects, isActive) in states)
            if (isActive && objects.Contains(sceneObject)) return true;
        return false;
    }
}
