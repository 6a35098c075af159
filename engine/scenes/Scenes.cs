namespace Engine;

/// <summary>The opened scenes of the run.</summary>
public static class Scenes
{
    sealed class State
    {
        public readonly List<Scene> Opened = [];
        public readonly Scene Kept = new("Kept");
        public Scene Active = null!;
    }

    static readonly PerRun<State> Here = new(() => new());

    /// <summary>In the order of opening. The first holds what is kept across scene loads.</summary>
    public static IReadOnlyList<Scene> Opened => Here.Value.Opened;

    /// <summary>Objects made by code without a parent land here.</summary>
    public static Scene Active
    {
        get => Here.Value.Active;
        set => Here.Value.Active = value;
    }

    /// <summary>Lets a root outlive its scene.</summary>
    public static void Keep(SceneObject root) => Move(root, Here.Value.Kept);

    public static void Move(SceneObject root, Scene scene)
    {
        if (root.Parent is not null) root.SetParent(null, keepPlacement: true);
        root.Scene?.RootList.Remove(root);
        scene.RootList.Add(root);
        root.SetScene(scene, inGame: true);
    }

    internal static Scene Open(Scene scene)
    {
        scene.IsOpen = true;
        Here.Value.Opened.Add(scene);
        return scene;
    }

    /// <summary>Ends all objects of the scene.</summary>
    public static void Close(Scene scene)
    {
        if (!scene.IsOpen) return;
        foreach (var root in scene.Roots.ToArray()) root.DestroyNow();
        scene.IsOpen = false;
        Here.Value.Opened.Remove(scene);
        if (Active == scene) Active = Here.Value.Opened[^1];
    }

    internal static void Begin() => Active = Open(Here.Value.Kept);

    internal static void End()
    {
        while (Opened.Count > 0)
        {
            var last = Opened[^1];
            foreach (var root in last.Roots.ToArray()) root.DestroyNow();
            last.IsOpen = false;
            Here.Value.Opened.Remove(last);
        }
    }
}
