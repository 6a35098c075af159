namespace Framework;

public enum FetchState { Initial, Fetching, Successful, Failed }

/// <summary>
/// The one way to read remote values. They are fetched once a run; who asks before gets the answer when that has ended. Without them
/// the values of the game itself stand in.
/// </summary>
public static class RemoteConfigFetcher
{
    sealed class State
    {
        public readonly CallbackPromise Finished = new();
        public readonly Dictionary<string, RemoteConfigValue> Values = [];
        public readonly List<IRemoteConfigField> Asked = [];
        public readonly HashSet<string> Refused = [];
        public FetchState Fetch;
        public bool IsLeftOut;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public static FetchState CurrentState => ThisRun.Value.Fetch;
    public static bool HasEnded => CurrentState is FetchState.Successful or FetchState.Failed;

    /// <summary>Nothing is fetched: something in the values may have kept the game from starting.</summary>
    public static bool IsSkipped
    {
        get => ThisRun.Value.IsLeftOut;
        set => ThisRun.Value.IsLeftOut = value;
    }

    /// <param name="cacheExpiration">How old the values may be; none for the client's usual age.</param>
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

    /// <returns>Whether the callback has run already. It gets an empty value for a key that nobody knows.</returns>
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

    /// <summary>The settings that somebody has read in this run.</summary>
    public static List<IRemoteConfigField> UsedSettings => ThisRun.Value.Asked;

    /// <summary>The keys of what could not be used. Several settings can read one value.</summary>
    public static HashSet<string> Refused => ThisRun.Value.Refused;

    public static void DoWhenFetchFinished(Action callback) => ThisRun.Value.Finished.OnFulfilled(callback);

    /// <summary>What the game delivers to itself.</summary>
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
