namespace Engine;

/// <summary>A recipe for a tree. Every copy is built anew. Its identity is the key of pools.</summary>
public class Template(Func<SceneObject> build)
{
    readonly PerRun<SceneObject?> _sample = new();

    /// <summary>A copy that never comes to life: for reading sizes and settings.</summary>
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

/// <summary>A template whose main component is known.</summary>
public sealed class Template<T>(Func<T> build) : Template(() => build().Object) where T : Component
{
    /// <summary>A copy that stands nowhere yet, for a template that adds something to it.</summary>
    public T Build() => build();

    /// <param name="before">Fills the copy before any of its hooks runs.</param>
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
    /// <summary>Gives a part of a tree a name in the code: <c>new Image().Named(out var picture)</c>.</summary>
    public static T Assign<T>(this T part, out T name) => name = part;
}
