namespace Game;

/// <summary>The analytics service. It is registered as soon as its <see cref="Implementation"/> can record events.</summary>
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

    /// <summary>Records which screen the player sees, if it has changed since the last call.</summary>
    public void SetCurrentScreen(string screenName, string screenClass)
    {
        if ((screenName, screenClass) == (_lastScreenName, LastScreenClass)) return;
        Implementation.SetCurrentScreen(screenName, screenClass);
        (_lastScreenName, LastScreenClass) = (screenName, screenClass);
    }

    /// <summary>Subscribes to an event until this component is destroyed.</summary>
    protected void RegisterEventHandler<T>(Action<T> handler) where T : IEvent => RegisterSignalListener(Event.Of<T>(), handler);

    /// <summary>Subscribes to a signal until this component is destroyed.</summary>
    protected void RegisterSignalListener<TListener>(ISubscribable<TListener>? signal, TListener listener) where TListener : Delegate =>
        Subscribe(signal, listener, Until.Destroyed);

    /// <summary>Creates a parameter, or returns null if the value is null.</summary>
    protected static AnalyticsParameter? Param(string name, object? value) => value == null ? null : new(name, value);

    /// <summary>The player's total time in the game, in seconds. Null if the time was not counted from the beginning.</summary>
    protected static AnalyticsParameter? ParamTimeInGame => Param("timeInGame", Engagement.Time);
}
