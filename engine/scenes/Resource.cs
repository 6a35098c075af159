namespace Engine;

/// <summary>
/// Something that a scene shows or plays, such as a picture. It can be loaded in advance, so that the scene's first frames are not delayed.
/// </summary>
/// <param name="Name">The name for the log, and for the message to the player if the game cannot be shown without this resource.</param>
/// <param name="Bytes">The amount of data to load, which determines its part of the loading progress.</param>
/// <param name="Load">Loads the resource on a worker thread, unless it is loaded already.</param>
public sealed record Resource(string Name, long Bytes, Func<Task> Load)
{
    /// <summary>
    /// The number of frames for which a resource seems to load if no player uses the game. Tests thereby find faults that need a slow disk,
    /// on which a scene can open after another one that was requested later.
    /// </summary>
    const int FramesWithoutPlayer = 5;

    [ThreadStatic] static ThreadPriority? _priority;

    /// <summary>
    /// Runs a loading function on a worker thread. The thread gets the priority that was passed to <see cref="Require"/>, or the normal one
    /// if the resource is loaded in another way.
    /// </summary>
    internal static Task<T> Read<T>(Func<T> read)
    {
        var priority = _priority ?? ThreadPriority.Normal;
        return Task.Run(() =>
        {
            Thread.CurrentThread.Priority = priority; // the thread pool resets the priority afterwards
            return read();
        });
    }

    internal static Task Read(Action read) => Read(() =>
    {
        read();
        return true;
    });

    /// <summary>
    /// Calls a function that loads a resource. If no player uses the game, as in tests, the resource is not needed, and only some frames
    /// pass instead.
    /// </summary>
    internal static Task LoadForPlayer(Func<Task> load)
    {
        if (Run.Current.Options.IsInteractive) return load();
        var loading = new TaskCompletionSource();
        Pass(FramesWithoutPlayer);
        return loading.Task;

        void Pass(int frames)
        {
            if (frames == 0) loading.SetResult();
            else Run.Post(() => Pass(frames - 1));
        }
    }

    /// <summary>Loads the resource. If that fails, the game stops with a message, since it cannot be shown without the resource.</summary>
    internal Task Require(ThreadPriority priority = ThreadPriority.Normal)
    {
        _priority = priority;
        var load = LoadForPlayer(Load);
        _priority = null;
        load.ContinueWith(failed =>
        {
            if (Run.Current.MissingFile != null) return; // the message names only the first missing file
            Run.Current.MissingFile = Name;
            GameLog.Warn($"the game cannot be shown: {failed.Exception!.InnerException!.Message}");
        }, CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return load;
    }

    /// <summary>Creates a resource that always fails to load, for a file that is damaged or missing in the program's folder.</summary>
    internal static Resource Unreadable(string file) =>
        new(file, 0, () => Task.FromException(new InvalidDataException($"{file} is missing or damaged.")));
}
