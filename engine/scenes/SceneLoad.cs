namespace Engine;

/// <summary>The loading of one copy of a scene. A routine can yield it.</summary>
public sealed class SceneLoad : Wait
{
    readonly SceneTemplate _template;
    readonly bool _replaces;
    readonly List<(Resource Need, Task Task)> _reading = [];
    readonly long _bytes;

    internal SceneLoad(SceneTemplate template, bool replaces, ThreadPriority priority)
    {
        (_template, _replaces) = (template, replaces);
        // Nobody sees or hears a game that is not played.
        foreach (var need in Run.Current.Options.IsInteractive ? template.Resources() : [])
        {
            var task = need.Require(priority);
            if (task.IsCompletedSuccessfully) continue;
            _reading.Add((need, task));
            _bytes += need.Bytes;
        }
        if (_reading.Count == 0 || !template.WaitsForResources) Run.Post(Open);
        else Task.WhenAll(_reading.ConvertAll(part => part.Task)).ContinueWith(_ => Run.Post(Open), Run.Current.Options.Workers);
    }

    public string Name => _template.Name;
    public bool IsDone => Scene != null || Failure != null;
    public override bool KeepWaiting => !IsDone;

    /// <summary>This very copy. None until it stands, and none for ever after a failure.</summary>
    public Scene? Scene { get; private set; }
    public Exception? Failure { get; private set; }

    /// <summary>From 0 to 1: how much of what the scene needs has been read.</summary>
    public float Progress
    {
        get
        {
            if (_bytes == 0) return IsDone ? 1 : 0;
            long read = 0;
            foreach (var (need, task) in _reading)
                if (task.IsCompleted) read += need.Bytes;
            return (float)read / _bytes;
        }
    }

    /// <summary>What is still being read, for the log.</summary>
    public string WaitsFor => string.Join(", ", _reading.Where(part => !part.Task.IsCompleted).Select(part => part.Need.Name));

    /// <summary>The whole tree in one frame, or nothing of it: without its pictures or letters it would be half invisible.</summary>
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
