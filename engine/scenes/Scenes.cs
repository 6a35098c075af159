namespace Engine;

/// <summary>Opens and closes the scenes of the current run.</summary>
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

    /// <summary>
    /// The open scenes, in the order in which they were opened. The first one contains the objects that were passed to
    /// <see cref="KeepAcrossScenes"/>.
    /// </summary>
    public static IReadOnlyList<Scene> Opened => ThisRun.Value.Opened;

    /// <summary>The scene to which new objects without a parent are usually added.</summary>
    public static Scene Active
    {
        get => ThisRun.Value.Active;
        set => ThisRun.Value.Active = value;
    }

    /// <summary>The default thread priority for loading the resources of the next scenes. Some operating systems ignore it.</summary>
    public static ThreadPriority LoadPriority
    {
        get => ThisRun.Value.LoadPriority;
        set => ThisRun.Value.LoadPriority = value;
    }

    /// <summary>
    /// Loads the resources of a scene, and opens a copy of the scene in a later frame. If <see cref="SceneTemplate.WaitsForResources"/> is
    /// false, the scene opens without waiting for the resources.
    /// </summary>
    /// <param name="replaces">Whether to close all other scenes when this one opens. Objects that were passed to
    /// <see cref="KeepAcrossScenes"/> remain.</param>
    /// <param name="priority">The thread priority for loading the scene's resources; null for <see cref="LoadPriority"/>.</param>
    public static SceneLoad Load(SceneTemplate scene, bool replaces = false, ThreadPriority? priority = null) =>
        new(scene, replaces, priority ?? LoadPriority);

    /// <summary>
    /// Closes a scene and destroys its objects at the beginning of the next frame. A routine can yield the result to wait for that.
    /// </summary>
    public static Wait Unload(Scene scene)
    {
        Run.Post(() => Close(scene));
        return Wait.While(() => scene.IsOpen);
    }

    /// <summary>Detaches an object from its parent and its scene, so that it is kept when the scene is closed.</summary>
    public static void KeepAcrossScenes(SceneObject root) => Move(root, ThisRun.Value.Kept);

    /// <summary>Moves an object to a scene, without a parent. Its position on the screen stays the same.</summary>
    public static void Move(SceneObject root, Scene scene) => root.Move(null, scene, keepPlacement: true);

    internal static Scene Open(string name, ReadOnlySpan<SceneObject> roots)
    {
        var scene = new Scene(name);
        Open(scene);
        scene.Add(roots);
        return scene;
    }

    /// <summary>Closes all scenes except the first, which contains the objects that are kept across scenes.</summary>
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
