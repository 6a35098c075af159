namespace Game;

/// <param name="Value">A whole number, a number or a text.</param>
public sealed record AnalyticsParameter(string ParameterName, object Value);

/// <summary>Notes how the game is played. Without such a service nobody does.</summary>
[OnComponents]
public interface IAnalytics
{
    /// <param name="parameters">An empty one does not apply this time.</param>
    void LogEvent(string eventName, params ReadOnlySpan<AnalyticsParameter?> parameters);

    /// <summary>Something that holds for the player until it changes.</summary>
    void SetUserProperty(string propertyName, string value);
    void SetCurrentScreen(string screenName, string screenClass);
}
