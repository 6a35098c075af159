namespace Framework;

/// <summary>A fact that one feature announces and any other may listen to.</summary>
public interface IEvent;

public interface ICallbackEvent : IEvent
{
    event Action<ICallbackEvent>? OnComplete;
}

/// <summary>One type of event on the game's bus, to be listened to like a signal: <c>Subscribe(Event.Of&lt;SomethingHappened&gt;(), OnHappened)</c>.</summary>
public static class Event
{
    /// <returns>None without a bus.</returns>
    public static ISubscribable<Action<T>>? Of<T>(HandlerPriority priority = HandlerPriority.Normal) where T : IEvent =>
        AGame.Service<EventAggregator>()?.HandlersOf<T>(priority);
}

public enum HandlerPriority { High, Normal }
