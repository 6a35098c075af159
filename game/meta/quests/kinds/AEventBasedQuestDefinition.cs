namespace Game;

/// <summary>Counts an event of the game.</summary>
public abstract class AEventBasedQuestDefinition<T> : AQuestDefinition where T : IEvent
{
    protected override void InitializeInternal() => Subscribe(Event.Of<T>(), OnEventTriggered);

    protected virtual void OnEventTriggered(T e) => IncrementSignal.Dispatch();
}
