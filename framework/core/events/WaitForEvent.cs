namespace Framework;

/// <summary>Lets a routine go on after the next event of that type on the game's bus.</summary>
public sealed class WaitForEvent<T> : Wait where T : IEvent
{
    bool _isCompleted;

    public WaitForEvent()
    {
        var bus = AGame.Service<EventAggregator>() ?? throw new InvalidOperationException("The game has no event bus to wait for.");
        bus.RegisterOnce<T>(OnEventTriggered);
    }

    public override bool KeepWaiting => !_isCompleted;

    void OnEventTriggered(T evt) => _isCompleted = true;
}
