namespace Framework;

public enum AvailabilityState { Uninitialized, Initialized, Failed }

/// <summary>Checks once per run whether online services can be used, and reports the result to all callers.</summary>
public static class CloudServicesInitializer
{
    sealed class State
    {
        public readonly List<Action<bool>> Waiting = [];
        public AvailabilityState InitState;
        public bool HasStarted;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public static AvailabilityState InitState => ThisRun.Value.InitState;

    /// <param name="callback">Gets true if the online services can be used. Called at once if that is already known.</param>
    public static void DoWhenInitialized(Action<bool> callback)
    {
        var state = ThisRun.Value;
        if (state.InitState != AvailabilityState.Uninitialized)
        {
            callback(state.InitState == AvailabilityState.Initialized);
            return;
        }
        state.Waiting.Add(callback);
        if (state.HasStarted) return;
        state.HasStarted = true;
        CloudApp.CheckDependencies(outcome =>
        {
            state.InitState = outcome == Outcome.Done ? AvailabilityState.Initialized : AvailabilityState.Failed;
            AGame.AddEOFCallback(Announce);
        });
    }

    static void Announce()
    {
        var state = ThisRun.Value;
        bool usable = state.InitState == AvailabilityState.Initialized;
        foreach (var callback in state.Waiting) SafeCall.Invoke(callback, usable, "cloud services");
        state.Waiting.Clear();
    }
}
