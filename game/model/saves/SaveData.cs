namespace Game;

/// <summary>When a callback comes that waits for the saves: the lowest first.</summary>
public enum CallOrderPriority { VeryEarly = -1000, Early = -500, Standard = 0, Late = 500, VeryLate = 1000 }

/// <summary>The saves that all modes share. They are read once, while the game starts.</summary>
public static class SaveData
{
    const int Files = 2;

    sealed class Waiting(Action callback, CallOrderPriority priority) : AIntPriorityItem<Waiting>
    {
        public Action Callback => callback;
        public override int ItemPriority => (int)priority;
    }

    sealed class State
    {
        public readonly IntPriorityList<Waiting> CallbacksOnLoaded = [];
        public JsonDataStorageDirty<AppDataSO>? AppData;
        public JsonDataStorageDirty<TownStateSO>? TownState;
        public int Loaded;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public static AppDataSO AppData => ThisRun.Value.AppData?.SaveObject ?? throw NotYet();
    public static TownStateSO TownState => ThisRun.Value.TownState?.SaveObject ?? throw NotYet();

    public static bool IsLoaded => ThisRun.Value.Loaded == Files;

    /// <summary>From 0 to 1.</summary>
    public static float LoadingProgress => ThisRun.Value.Loaded / (float)Files;

    static InvalidOperationException NotYet() => new("The saves are not loaded yet. DoWhenLoaded waits for them.");

    /// <summary>Begins to read the saves. It does so once a run, however often it is called.</summary>
    public static void LoadAsync()
    {
        var here = ThisRun.Value;
        if (here.AppData == null) (here.AppData = new("appdata", "sunflower")).LoadAsync(_ => OnFileLoaded());
        if (here.TownState == null) (here.TownState = new("townstate", "riverbank")).LoadAsync(_ => OnFileLoaded());
    }

    /// <summary>
    /// At once when the saves are there; else as soon as they are, by priority and then in the order of the calls. The same callback at
    /// the same priority runs once.
    /// </summary>
    public static void DoWhenLoaded(Action action, CallOrderPriority priority = CallOrderPriority.Standard)
    {
        var waiting = ThisRun.Value.CallbacksOnLoaded;
        if (IsLoaded) action();
        else if (!waiting.Exists(known => known.Callback == action && known.ItemPriority == (int)priority)) waiting.Add(new(action, priority));
    }

    static void OnFileLoaded()
    {
        ThisRun.Value.Loaded++;
        if (!IsLoaded) return;
        foreach (var waiting in ThisRun.Value.CallbacksOnLoaded) SafeCall.Invoke(waiting.Callback, "saves loaded");
        ThisRun.Value.CallbacksOnLoaded.Clear();
    }
}
