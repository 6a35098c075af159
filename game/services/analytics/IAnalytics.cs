namespace Game;

/// <param name="Value">An integer, a double or a string.</param>
public sealed record AnalyticsParameter(string ParameterName, object Value);

/// <summary>Records how the game is played. Nothing is recorded if no such service is registered.</summary>
[OnComponents]
public interface IAnalytics
{
    /// <param name="parameters">The details of the event. Null entries are left out.</param>
    void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters);

    /// <summary>Records a property of the player, which applies until it is set again.</summary>
    void SetUserProperty(string propertyName, string value);
    void SetCurrentScreen(string screenName, string screenClass);
}
