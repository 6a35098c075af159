namespace Engine;

/// <summary>Rows, columns and fitted sizes, brought up to date before each drawing where something changed.</summary>
public static class Layout
{
    /// <summary>At once, for an object and all below it.</summary>
    public static void Rebuild(SceneObject place) { }

    internal static void Step() { }
}
