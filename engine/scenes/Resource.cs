namespace Engine;

/// <summary>Something that a scene shows or plays, and that has to be read before: otherwise its first frames would wait for it.</summary>
/// <param name="Name">For the log.</param>
/// <param name="Bytes">How much there is to read: its share of the progress.</param>
/// <param name="Load">Reads it on a worker; ends at once when it is there already. When it fails, the scene does too.</param>
public sealed record Resource(string Name, long Bytes, Func<Task> Load)
{
    [ThreadStatic] static ThreadPriority? _priority;

    /// <summary>Reads beside the game, with the priority of whoever requires it.</summary>
    internal static Task<T> Read<T>(Func<T> read)
    {
        var priority = _priority ?? ThreadPriority.Normal;
        return Task.Run(() =>
        {
            Thread.CurrentThread.Priority = priority; // the worker's usual one comes back after the task
            return read();
        });
    }

    internal static Task Read(Action read) => Read(() =>
    {
        read();
        return true;
    });

    /// <summary>Loads it, and ends the game with a word about it when that fails: nothing can be shown without.</summary>
    internal Task Require(ThreadPriority priority = ThreadPriority.Normal)
    {
        _priority = priority;
        var load = Load();
        _priority = null;
        load.ContinueWith(failed =>
        {
            if (Run.Current.MissingFile != null) return; // one is enough to tell
            Run.Current.MissingFile = Name;
            GameLog.Warn($"the game cannot be shown: {failed.Exception!.InnerException!.Message}");
        }, CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return load;
    }

    /// <summary>One that nobody can meet: the file is missing from the program's folder, or damaged.</summary>
    internal static Resource Unreadable(string file) =>
        new(file, 0, () => Task.FromException(new InvalidDataException($"{file} is missing or damaged.")));
}
