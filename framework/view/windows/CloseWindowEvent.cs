namespace Framework;

/// <summary>The request of a view to close its window, sent up the event tree.</summary>
public sealed record CloseWindowEvent(bool Immediately, object? Result = null)
{
    public const string EventName = "__WndClose__";
}
