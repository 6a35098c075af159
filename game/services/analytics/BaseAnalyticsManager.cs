namespace Game;

/// <summary>The service to which the game tells its facts. It is there as soon as its notes go anywhere.</summary>
public abstract class BaseAnalyticsManager : AServiceManager<IAnalytics>, IAnalytics
{
    string? _lastScreenName;

    public required AAnalyticsImplementation Implementation { get; init; }

    public string? LastScreenClass { get; private set; }

    protected override void OnLoaded()
    {
        if (Implementation.Availability == AvailabilityState.Initialized) base.OnLoaded();
        else Implementation.OnAvailabilityStateChange += HandleOnAvailabilityStateChange;
    }

    void HandleOnAvailabilityStateChange()
    {
        if (Implementation.Availability == AvailabilityState.Initialized) base.OnLoaded();
    }

    public void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters) => Implementation.LogEvent(eventName, parameters);

    public void SetUserProperty(string propertyName, string value) => Implementation.SetUserProperty(propertyName, value);

    /// <summary>Notes where the player is, once for each change.</summary>
    public void SetCurrentScreen(string screenName, string screenClass)
    {
        if ((screenName, screenClass) == (_lastScreenName, LastScreenClass)) return;
        Implementation.SetCurrentScreen(screenName, screenClass);
        (_lastScreenName, LastScreenClass) = (screenName, screenClass);
    }

    /// <summary>Listens to an event as long as the manager lives.</summary>
    protected void RegisterEventHandler<T>(Action<T> handler) where T : IEvent => RegisterSignalListener(Event.Of<T>(), handler);

    /// <summary>Listens to a signal as long as the manager lives.</summary>
    protected void RegisterSignalListener<TListener>(ISubscribable<TListener>? signal, TListener listener) where TListener : Delegate =>
        Subscribe(signal, listener, Until.Destroyed);

    /// <summary>Makes a parameter; none without a value.</summary>
    protected static AnalyticsParameter? Param(string name, object? value) => value == null ? null : new(name, value);

    /// <summary>How long the player has played, in seconds; none for whom nobody has counted from the start.</summary>
    protected static AnalyticsParameter? ParamTimeInGame => Param("timeInGame", Engagement.Time);
}
