namespace Framework;

public enum FetchState { Initial, Fetching, Successful, Failed }

/// <summary>
/// Fetches the remote values and gives access to them. Callbacks that need the values are called when the fetch has ended. If the fetch
/// fails, the values that are built into the game are used.
/// </summary>
public static class RemoteConfigFetcher
{
    sealed class State
    {
        public readonly CallbackPromise Finished = new();
        public readonly Dictionary<string, RemoteConfigValue> Values = [];
        public readonly List<IRemoteConfigField> UsedSettings = [];
        public readonly HashSet<string> Refused = [];
        public FetchState Fetch;
        public bool IsSkipped;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public static FetchState CurrentState => ThisRun.Value.Fetch;
    public static bool HasEnded => CurrentState is FetchState.Successful or FetchState.Failed;

    /// <summary>
    /// Whether to use the values that are built into the game, without fetching remote ones. Set after failed starts of the game, because
    /// remote values may have caused them.
    /// </summary>
    public static bool IsSkipped
    {
        get => ThisRun.Value.IsSkipped;
        set => ThisRun.Value.IsSkipped = value;
    }

    /// <param name="cacheExpiration">The maximum age of the values. It has no effect, because each call loads them again.</param>
    public static void Fetch(TimeSpan? cacheExpiration = null) => CloudServicesInitializer.DoWhenInitialized(usable =>
    {
        if (!usable || IsSkipped)
        {
            Finish(successful: false);
            return;
        }
        ThisRun.Value.Fetch = FetchState.Fetching;
        RemoteConfigClient.Fetch(cacheExpiration, fetched =>
        {
            if (fetched != Outcome.Done || !SafeCall.Invoke(Activate, "remote values")) Finish(successful: false);
        });
    });

    static void Activate() => RemoteConfigClient.Activate(Defaults, activated => Finish(activated == Outcome.Done));

    /// <returns>Whether the callback was called at once. For an unknown key, the callback gets a value without text.</returns>
    public static bool GetValue(string id, Action<RemoteConfigValue> resultCallback)
    {
        if (!HasEnded)
        {
            DoWhenFetchFinished(() => resultCallback(GetValueImmediately(id)));
            return false;
        }
        resultCallback(GetValueImmediately(id));
        return true;
    }

    public static RemoteConfigValue GetValueImmediately(string id) =>
        ThisRun.Value.Values.GetValueOrDefault(id) ?? new RemoteConfigValue((string?)null);

    /// <summary>The settings whose values were read in this run.</summary>
    public static List<IRemoteConfigField> UsedSettings => ThisRun.Value.UsedSettings;

    /// <summary>
    /// The names of the remote values that could not be used, or that have unknown members. Each name is logged only once, even if several
    /// settings read the value.
    /// </summary>
    public static HashSet<string> Refused => ThisRun.Value.Refused;

    public static void DoWhenFetchFinished(Action callback) => ThisRun.Value.Finished.OnFulfilled(callback);

    /// <summary>The values that are built into the game, by key. Remote values replace them.</summary>
    internal static IReadOnlyDictionary<string, string> Defaults =>
        GlobalData.Get<RemoteConfigGlobalData>()?.DefaultValues ?? new Dictionary<string, string>();

    static void Finish(bool successful)
    {
        var state = ThisRun.Value;
        state.Fetch = successful ? FetchState.Successful : FetchState.Failed;
        var delivered = successful && RemoteConfigClient.Values.Count > 0 ? RemoteConfigClient.Values : Defaults;
        foreach (var (key, text) in delivered)
            if (!string.IsNullOrWhiteSpace(text)) state.Values[key] = new RemoteConfigValue(text);
        foreach (var asset in Assets.All<IRemoteConfigUpdatable>()) SafeCall.Invoke(asset.OnRemoteUpdate, "remote values");
        state.Finished.DispatchCallbacks();
    }
}
