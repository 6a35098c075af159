namespace Game;

/// <summary>Counts an event of the game.</summary>
public abstract class AEventBasedQuestDefinition<T> : AQuestDefinition where T : IEvent
{
    protected override void InitializeInternal() => UnitorGame.EventAggregator?.Register<T>(OnEventTriggered);

    protected override void TerminateInternal() => UnitorGame.EventAggregator?.Unregister<T>(OnEventTriggered);

    protected virtual void OnEventTriggered(T e) => IncrementSignal.Dispatch();
}
