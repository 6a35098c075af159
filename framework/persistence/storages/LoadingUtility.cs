namespace Framework;

/// <summary>Loads storages one after another, and creates save files that are missing.</summary>
public static class LoadingUtility
{
    static readonly PerRun<Queue<(ADataStorage Storage, Action? CallbackOnFinished)>> ThisRun = new(() => new());

    /// <summary>The number of save files that are being loaded or waiting to be loaded.</summary>
    public static int NumProcessesRunning => ThisRun.Value.Count;

    /// <param name="callbackOnFinished">Called when loading has ended, even if it failed or could not begin.</param>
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
