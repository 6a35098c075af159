namespace Game;

/// <summary>The player got something that a pop-up shows.</summary>
public abstract record AEventRewardReceived : IEvent
{
    /// <summary>To be called when that pop-up has ended.</summary>
    public Action? CallbackOnClaimed { get; init; }
}
