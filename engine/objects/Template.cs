namespace Engine;

/// <summary>
/// Creates copies of a tree of objects by calling a function for each copy. Each template object has its own pool in a
/// <see cref="SpawnPool"/>.
/// </summary>
public class Template(Func<SceneObject> build)
{
    readonly PerRun<SceneObject?> _sample = new();

    /// <summary>
    /// A copy that is never added to a scene. Other code reads from it what all copies of this template have in common, such as their size.
    /// </summary>
    public SceneObject SampleObject => _sample.Value ??= build();

    public SceneObject CopyObject(SceneObject? parent = null, bool active = true) => Enter(build(), parent, active);

    private protected static SceneObject Enter(SceneObject root, SceneObject? parent, bool active)
    {
        if (!active) root.Active = false;
        if (parent is null) Scenes.Active.Add(root);
        else parent.Add(root);
        return root;
    }
}

/// <summary>A template that returns the main component of each copy.</summary>
public sealed class Template<T>(Func<T> build) : Template(() => build().Object) where T : Component
{
    /// <summary>Creates a copy that does not belong to a scene yet, so that another template can add something to it.</summary>
    public T Build() => build();

    /// <param name="before">Called with the new copy before it is added to its parent or to a scene, to set it up.</param>
    public T Copy(SceneObject? parent = null, bool active = true, Action<T>? before = null)
    {
        var main = build();
        before?.Invoke(main);
        Enter(main.Object, parent, active);
        return main;
    }
}

public static class Naming
{
    /// <summary>
    /// Stores a new object or component in a variable, within the expression that creates it: <c>new Image().Assign(out var image)</c>.
    /// </summary>
    public static T Assign<T>(this T part, out T variable) => variable = part;
}
