namespace Engine;

/// <summary>The opened scenes of the run.</summary>
public static class Scenes
{
    sealed class State
    {
        public readonly List<Scene> Opened = [];
        public readonly Scene Kept = new("Kept");
        public Scene Active = null!;
        public ThreadPriority LoadPriority = ThreadPriority.Normal;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>In the order of opening. The first holds what is kept across scene loads.</summary>
    public static IReadOnlyList<Scene> Opened => ThisRun.Value.Opened;

    /// <summary>Objects made by code without a parent land here.</summary>
    public static Scene Active
    {
        get => ThisRun.Value.Active;
        set => ThisRun.Value.Active = value;
    }

    /// <summary>Against all else that the machine does, for what the next scenes need to be read. Not every system heeds it.</summary>
    public static ThreadPriority LoadPriority
    {
        get => ThisRun.Value.LoadPriority;
        set => ThisRun.Value.LoadPriority = value;
    }

    /// <summary>Opens a copy of a scene in a later frame, once everything that it needs has been read.</summary>
    /// <param name="replaces">Closes all others in the same frame.</param>
    /// <param name="priority">None for the <see cref="LoadPriority"/>.</param>
    public static SceneLoad Load(SceneTemplate scene, bool replaces = false, ThreadPriority? priority = null) =>
        new(scene, replaces, priority ?? LoadPriority);

    /// <summary>Ends the scene and all that stands in it at the beginning of the next frame. A routine can yield it.</summary>
    public static Wait Unload(Scene scene)
    {
        Run.Post(() => Close(scene));
        return Wait.While(() => scene.IsOpen);
    }

    /// <summary>Lets a root outlive its scene.</summary>
    public static void KeepAcrossScenes(SceneObject root) => Move(root, ThisRun.Value.Kept);

    /// <summary>Makes the object a root of the scene, at its place in the world.</summary>
    public static void Move(SceneObject root, Scene scene) => root.Move(null, scene, keepPlacement: true);

    internal static Scene Open(string name, ReadOnlySpan<SceneObject> roots)
    {
        var scene = new Scene(name);
        Open(scene);
        scene.Add(roots);
        return scene;
    }

    /// <summary>All but what is kept.</summary>
    internal static void CloseAll()
    {
        while (Opened.Count > 1) Close(Opened[^1]);
    }

    internal static void Begin()
    {
        Open(ThisRun.Value.Kept);
        Active = ThisRun.Value.Kept;
    }

    internal static void End()
    {
        CloseAll();
        Close(ThisRun.Value.Kept);
    }

    static void Open(Scene scene)
    {
        scene.IsOpen = true;
        ThisRun.Value.Opened.Add(scene);
    }

    static void Close(Scene scene)
    {
        if (!scene.IsOpen) return;
        foreach (var root in scene.Roots.ToArray()) root.DestroyNow();
        scene.IsOpen = false;
        ThisRun.Value.Opened.Remove(scene);
        if (Active == scene && Opened.Count > 0) Active = Opened[^1];
    }
}
