namespace Framework;

/// <summary>Sent up the view tree by any view in a window that wants it closed.</summary>
public sealed record CloseWindowEvent(bool Immediately, object? Result = null)
{
    public const string EventName = "__WndClose__";
}
