namespace Game;

/// <summary>The order in which <see cref="SaveData.DoWhenLoaded"/> calls the waiting callbacks: the lowest value first.</summary>
public enum CallOrderPriority { VeryEarly = -1000, Early = -500, Standard = 0, Late = 500, VeryLate = 1000 }

/// <summary>
/// The save files of the player's general data and of the towns, which all game modes share. They are loaded once, while the game starts.
/// </summary>
public static class SaveData
{
    const int FileCount = 2;

    sealed class WaitingCallback(Action callback, CallOrderPriority priority) : AIntPriorityItem<WaitingCallback>
    {
        public Action Callback => callback;
        public override int ItemPriority => (int)priority;
    }

    sealed class State
    {
        public readonly IntPriorityList<WaitingCallback> CallbacksOnLoaded = [];
        public JsonDataStorageDirty<AppDataSO>? AppData;
        public JsonDataStorageDirty<TownStateSO>? TownState;
        public int LoadedFiles;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public static AppDataSO AppData => ThisRun.Value.AppData?.SaveObject ?? throw NotLoaded();
    public static TownStateSO TownState => ThisRun.Value.TownState?.SaveObject ?? throw NotLoaded();

    public static bool IsLoaded => ThisRun.Value.LoadedFiles == FileCount;

    /// <summary>The progress of loading the save files, from 0 to 1.</summary>
    public static float LoadingProgress => ThisRun.Value.LoadedFiles / (float)FileCount;

    static InvalidOperationException NotLoaded() => new("The saves are not loaded yet. DoWhenLoaded waits for them.");

    /// <summary>Starts to load the save files. Later calls in the same run do nothing.</summary>
    public static void LoadAsync()
    {
        var state = ThisRun.Value;
        if (state.AppData == null) (state.AppData = new("appdata", "sunflower")).LoadAsync(_ => OnFileLoaded());
        if (state.TownState == null) (state.TownState = new("townstate", "riverbank")).LoadAsync(_ => OnFileLoaded());
    }

    /// <summary>
    /// Calls the action when the saves are loaded, or at once if they already are. Waiting actions are called by priority, then in the
    /// order in which they were added. An action that already waits with the same priority is not added again.
    /// </summary>
    public static void DoWhenLoaded(Action action, CallOrderPriority priority = CallOrderPriority.Standard)
    {
        var callbacks = ThisRun.Value.CallbacksOnLoaded;
        if (IsLoaded) action();
        else if (!callbacks.Exists(other => other.Callback == action && other.ItemPriority == (int)priority)) callbacks.Add(new(action, priority));
    }

    static void OnFileLoaded()
    {
        ThisRun.Value.LoadedFiles++;
        if (!IsLoaded) return;
        foreach (var waiting in ThisRun.Value.CallbacksOnLoaded) SafeCall.Invoke(waiting.Callback, "saves loaded");
        ThisRun.Value.CallbacksOnLoaded.Clear();
    }
}
