using System.Runtime.ExceptionServices;

namespace Framework;

/// <summary>
/// The bus on which features announce facts without knowing who listens. An event reaches the handlers of exactly its own class:
/// high priority first, and the newest first within a priority.
/// </summary>
public class EventAggregator : IDisposable
{
    /// <summary>What is known of one event type.</summary>
    sealed class Topic
    {
        public readonly IHandlers?[] Handlers = new IHandlers?[Enum.GetValues<HandlerPriority>().Length];
        public readonly EventPropagation Propagation = new();
        public IEvent? Instance;
    }

    readonly Dictionary<Type, Topic> _topics = [];

    /// <summary>
    /// A handler that fails ends the trigger, and the caller gets the exception. With this on, the next priority still gets its turn
    /// before that.
    /// </summary>
    public bool DelayExceptionsOnTrigger { get; set; }

    public int GetNumberOfHandlers() => _topics.Values.SelectMany(topic => topic.Handlers).Sum(handlers => handlers?.Count ?? 0);

    /// <summary>Registered twice, a handler is called twice.</summary>
    public void Register<T>(Action<T> handler, HandlerPriority priority = HandlerPriority.Normal, bool registerOnce = false)
        where T : IEvent
    {
        ArgumentNullException.ThrowIfNull(handler);
        HandlersOf<T>(priority).Add(handler, registerOnce);
    }

    /// <summary>For the next event only.</summary>
    public void RegisterOnce<T>(Action<T> handler, HandlerPriority priority = HandlerPriority.Normal) where T : IEvent =>
        Register(handler, priority, registerOnce: true);

    /// <summary>Takes back one registration of each priority.</summary>
    public void Unregister<T>(Action<T> handler) where T : IEvent
    {
        if (!_topics.TryGetValue(typeof(T), out var topic)) return;
        foreach (var handlers in topic.Handlers) (handlers as Handlers<T>)?.Remove(handler);
    }

    public virtual void Trigger(IEvent evt) => Trigger(evt, evt.GetType());

    /// <summary>Reaches the handlers of the named type instead of those of the event's own class.</summary>
    public virtual void TriggerAs<T>(T evt) where T : IEvent => Trigger(evt, typeof(T));

    /// <summary>For events without data: the same instance serves every time.</summary>
    public virtual void Trigger(Type eventType) => Trigger(TopicOf(eventType).Instance ??= (IEvent)Activator.CreateInstance(eventType)!);

    /// <summary>The handlers of the same priority are still called.</summary>
    public void StopPropagation(IEvent evt) => TopicOf(evt.GetType()).Propagation.Stopped = true;

    public void StopPropagationImmediately(IEvent evt)
    {
        StopPropagation(evt);
        TopicOf(evt.GetType()).Propagation.StoppedImmediately = true;
    }

    public bool IsStoppedImmediately(IEvent evt) => TopicOf(evt.GetType()).Propagation.StoppedImmediately;

    public void Dispose() => _topics.Clear();

    /// <summary>The way of every event. Who overrides it sees them all.</summary>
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
