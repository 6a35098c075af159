namespace Framework;

/// <summary>Makes a routine wait until the next event of this type is triggered on the game's event bus.</summary>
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
