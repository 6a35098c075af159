namespace Game;

/// <summary>A quest that counts how often an event of type <typeparamref name="T"/> happens.</summary>
public abstract class AEventBasedQuestDefinition<T> : AQuestDefinition where T : IEvent
{
    protected override void InitializeInternal() => Subscribe(Event.Of<T>(), OnEventTriggered);

    protected virtual void OnEventTriggered(T e) => IncrementSignal.Dispatch();
}
