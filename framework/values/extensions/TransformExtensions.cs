using System.Numerics;

namespace Framework;

/// <summary>Methods for the children, paths and positions of objects.</summary>
public static class TransformExtensions
{
    /// <summary>
    /// Enumerates the children in their order. If the current child is removed during the enumeration, the next one is skipped.
    /// </summary>
    public static IEnumerable<SceneObject> GetChildren(this SceneObject sceneObject)
    {
        for (int i = 0; i < sceneObject.ChildCount; i++) yield return sceneObject.Child(i);
    }

    /// <summary>Returns the number of all objects below this one, not only of the direct children.</summary>
    public static int CountChildren(this SceneObject sceneObject) => sceneObject.GetChildren().Sum(static child => 1 + child.CountChildren());

    /// <summary>Destroys the children at the end of the frame, apart from the excluded ones.</summary>
    public static void DestroyChildren(this SceneObject sceneObject, params IReadOnlyCollection<SceneObject> excluded)
    {
        foreach (var child in sceneObject.GetChildren().Except(excluded)) child.Destroy();
    }

    public static void DestroyChildrenImmediate(this SceneObject sceneObject, params IReadOnlyCollection<SceneObject> excluded)
    {
        foreach (var child in sceneObject.GetChildren().Except(excluded).ToArray()) child.DestroyNow();
    }

    public static void ReParentChildren(this SceneObject sceneObject, SceneObject newParent, bool keepPlacement)
    {
        foreach (var child in sceneObject.GetChildren().ToArray()) child.SetParent(newParent, keepPlacement);
    }

    public static void SortChildren(this SceneObject sceneObject, Comparison<SceneObject> comparison)
    {
        var children = sceneObject.GetChildren().ToList();
        children.Sort(comparison);
        for (int i = 0; i < children.Count; i++) children[i].Index = i;
    }

    /// <summary>Returns the names from the root to the object, such as "/Root/Panel/Button".</summary>
    public static string GetFullPath(this SceneObject sceneObject) => "/" + sceneObject.Path;

    /// <summary>Returns the path of the component's object, followed by the component's type.</summary>
    public static string GetFullPath(this Component component) => $"{component.GetPath()}/{component.GetType().FullName}";

    public static string GetPath(this Component component) => component.Object.GetFullPath();

    /// <summary>
    /// Returns the object's position relative to the nearest active canvas, which can be on the object itself or on one of its parents.
    /// Zero if there is no canvas.
    /// </summary>
    public static Vector3 GetCanvasPosition(this SceneObject sceneObject) =>
        sceneObject.GetComponentInParent<Canvas>() is { } canvas ? canvas.Object.ToLocal(sceneObject.Position) : Vector3.Zero;
}
