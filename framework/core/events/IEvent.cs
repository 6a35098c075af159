namespace Framework;

/// <summary>An event that one feature triggers on the <see cref="EventAggregator"/> and any other can handle.</summary>
public interface IEvent;

public interface ICallbackEvent : IEvent
{
    event Action<ICallbackEvent>? OnComplete;
}

/// <summary>
/// Makes an event type of the game's event bus usable like a signal: <c>Subscribe(Event.Of&lt;SomethingHappened&gt;(), OnHappened)</c>.
/// </summary>
public static class Event
{
    /// <returns>The handlers of the event type, or null if the game has no event bus.</returns>
    public static ISubscribable<Action<T>>? Of<T>(HandlerPriority priority = HandlerPriority.Normal) where T : IEvent =>
        AGame.Service<EventAggregator>()?.HandlersOf<T>(priority);
}

public enum HandlerPriority { High, Normal }
