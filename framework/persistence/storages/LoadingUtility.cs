namespace Framework;

/// <summary>Loads storages one after another, and writes the files that were missing.</summary>
public static class LoadingUtility
{
    static readonly PerRun<Queue<(ADataStorage Storage, Action? CallbackOnFinished)>> ThisRun = new(() => new());

    /// <summary>How many loads have not ended.</summary>
    public static int NumProcessesRunning => ThisRun.Value.Count;

    /// <param name="callbackOnFinished">Called in every case, a failing disk included.</param>
    public static void Load(ADataStorage storage, Action? callbackOnFinished = null)
    {
        ThisRun.Value.Enqueue((storage, callbackOnFinished));
        if (NumProcessesRunning == 1) LoadNext();
    }

    static void LoadNext()
    {
        var storage = ThisRun.Value.Peek().Storage;
        if (storage.LoadAsync(_ => OnLoaded(storage))) return;
        GameLog.Error($"\"{storage.SaveID}\" is busy and cannot be loaded.");
        OnFinished();
    }

    static void OnLoaded(ADataStorage storage)
    {
        if (storage.SaveFileExists || !storage.SaveAsync(_ => OnFinished())) OnFinished();
    }

    static void OnFinished()
    {
        if (ThisRun.Value.Peek().CallbackOnFinished is { } callback) SafeCall.Invoke(callback, "loading");
        ThisRun.Value.Dequeue();
        if (NumProcessesRunning > 0) LoadNext();
    }
}
