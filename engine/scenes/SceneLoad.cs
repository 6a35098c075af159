namespace Engine;

/// <summary>
/// The loading of one copy of a scene. A routine can yield this object to wait until the scene is open or loading has failed.
/// </summary>
public sealed class SceneLoad : Wait
{
    readonly SceneTemplate _template;
    readonly bool _replaces;
    readonly List<(Resource Resource, Task Task)> _reading = [];
    readonly long _bytes;

    internal SceneLoad(SceneTemplate template, bool replaces, ThreadPriority priority)
    {
        (_template, _replaces) = (template, replaces);
        foreach (var resource in template.Resources())
        {
            var task = resource.Require(priority);
            if (task.IsCompletedSuccessfully) continue;
            _reading.Add((resource, task));
            _bytes += resource.Bytes;
        }
        if (_reading.Count == 0 || !template.WaitsForResources) Run.Post(Open);
        else Task.WhenAll(_reading.ConvertAll(part => part.Task)).ContinueWith(_ => Run.Post(Open), Run.Current.Options.Workers);
    }

    public string Name => _template.Name;
    public bool IsDone => Scene != null || Failure != null;
    public override bool KeepWaiting => !IsDone;

    /// <summary>The opened copy of the scene; null while it is loading, and if loading has failed.</summary>
    public Scene? Scene { get; private set; }
    public Exception? Failure { get; private set; }

    /// <summary>The loading progress from 0 to 1, measured by the size of the resources that had to be loaded.</summary>
    public float Progress
    {
        get
        {
            if (_bytes == 0) return IsDone ? 1 : 0;
            long read = 0;
            foreach (var (resource, task) in _reading)
                if (task.IsCompleted) read += resource.Bytes;
            return (float)read / _bytes;
        }
    }

    /// <summary>The names of the resources that are still being loaded, for the log.</summary>
    public string WaitsFor => string.Join(", ", _reading.Where(part => !part.Task.IsCompleted).Select(part => part.Resource.Name));

    /// <summary>
    /// Opens the scene with all its objects in one frame. Fails if the loading of a resource has already failed, since parts would be
    /// invisible.
    /// </summary>
    void Open()
    {
        try
        {
            foreach (var (_, task) in _reading)
                if (task.IsFaulted) task.GetAwaiter().GetResult();
            SceneObject[] roots = [.. _template.Build()];
            if (_replaces) Scenes.CloseAll();
            Scene = Scenes.Open(Name, roots);
            if (_replaces) Scenes.Active = Scene;
        }
        catch (Exception e)
        {
            Failure = e;
            Run.Current.Report(e, null, $"loading of scene \"{Name}\"");
        }
    }
}
