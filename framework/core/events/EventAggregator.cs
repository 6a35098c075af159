using System.Runtime.ExceptionServices;

namespace Framework;

/// <summary>
/// Delivers events to handlers, so that features need not know each other. A handler only receives events of exactly the class for which it
/// is registered, except those from <see cref="TriggerAs{T}"/>. Handlers of high priority are called first. Within a priority, the newest
/// handler is called first.
/// </summary>
public class EventAggregator : IDisposable
{
    /// <summary>The handlers and the state of one event type.</summary>
    sealed class Topic
    {
        public readonly IHandlers?[] Handlers = new IHandlers?[Enum.GetValues<HandlerPriority>().Length];
        public readonly EventPropagation Propagation = new();
        public IEvent? Instance;
    }

    readonly Dictionary<Type, Topic> _topics = [];

    /// <summary>
    /// Whether the handlers of lower priorities are still called if a handler throws an exception. <c>Trigger</c> throws that exception in
    /// both cases.
    /// </summary>
    public bool DelayExceptionsOnTrigger { get; set; }

    public int GetNumberOfHandlers() => _topics.Values.SelectMany(topic => topic.Handlers).Sum(handlers => handlers?.Count ?? 0);

    /// <summary>Registers a handler. A handler that is registered twice is called twice.</summary>
    public void Register<T>(Action<T> handler, HandlerPriority priority = HandlerPriority.Normal, bool registerOnce = false)
        where T : IEvent
    {
        ArgumentNullException.ThrowIfNull(handler);
        HandlersOf<T>(priority).Add(handler, registerOnce);
    }

    /// <summary>
    /// Registers a handler that is called only for the next event. If it throws an exception, it is also called for the event after that.
    /// </summary>
    public void RegisterOnce<T>(Action<T> handler, HandlerPriority priority = HandlerPriority.Normal) where T : IEvent =>
        Register(handler, priority, registerOnce: true);

    /// <summary>Removes a handler. If it was registered twice with the same priority, one of the registrations stays.</summary>
    public void Unregister<T>(Action<T> handler) where T : IEvent
    {
        if (!_topics.TryGetValue(typeof(T), out var topic)) return;
        foreach (var handlers in topic.Handlers) (handlers as Handlers<T>)?.Remove(handler);
    }

    public virtual void Trigger(IEvent evt) => Trigger(evt, evt.GetType());

    /// <summary>Calls the handlers that are registered for <typeparamref name="T"/> instead of those for the event's own class.</summary>
    public virtual void TriggerAs<T>(T evt) where T : IEvent => Trigger(evt, typeof(T));

    /// <summary>Triggers an event without data. All calls for the same event type share one event object.</summary>
    public virtual void Trigger(Type eventType) => Trigger(TopicOf(eventType).Instance ??= (IEvent)Activator.CreateInstance(eventType)!);

    /// <summary>
    /// Keeps an event from the handlers of lower priorities. The remaining handlers of the current priority are still called.
    /// </summary>
    public void StopPropagation(IEvent evt) => TopicOf(evt.GetType()).Propagation.Stopped = true;

    public void StopPropagationImmediately(IEvent evt)
    {
        StopPropagation(evt);
        TopicOf(evt.GetType()).Propagation.StoppedImmediately = true;
    }

    public bool IsStoppedImmediately(IEvent evt) => TopicOf(evt.GetType()).Propagation.StoppedImmediately;

    public void Dispose() => _topics.Clear();

    /// <summary>
    /// Calls the handlers that are registered for a type. All other Trigger methods call this one, so an override receives every event.
    /// </summary>
    protected virtual void Trigger(IEvent evt, Type asType)
    {
        if (!_topics.TryGetValue(asType, out var topic)) return;
        var propagation = TopicOf(evt.GetType()).Propagation;
        if (propagation.Passes++ == 0) propagation.Stopped = propagation.StoppedImmediately = false;
        ExceptionDispatchInfo? first = null;
        try
        {
            foreach (var handlers in topic.Handlers)
            {
                try
                {
                    handlers?.Trigger(evt, propagation);
                }
                catch (Exception e) when (DelayExceptionsOnTrigger)
                {
                    first ??= ExceptionDispatchInfo.Capture(e);
                }
                if (propagation.Stopped) break;
            }
        }
        finally
        {
            propagation.Passes--;
        }
        first?.Throw();
    }

    internal Handlers<T> HandlersOf<T>(HandlerPriority priority) where T : IEvent =>
        (Handlers<T>)(TopicOf(typeof(T)).Handlers[(int)priority] ??= new Handlers<T>());

    Topic TopicOf(Type type)
    {
        if (!_topics.TryGetValue(type, out var topic)) _topics[type] = topic = new();
        return topic;
    }
}
