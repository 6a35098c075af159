namespace Engine;

/// <summary>A scene that can be loaded: a name and a recipe of its roots.</summary>
public sealed class SceneTemplate(string name, Func<IEnumerable<SceneObject>> build)
{
    public string Name => name;

    internal IEnumerable<SceneObject> Build() => build();
}
