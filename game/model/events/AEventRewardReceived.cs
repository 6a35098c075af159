namespace Game;

/// <summary>Raised when the player has received a reward that a pop-up announces.</summary>
public abstract record AEventRewardReceived : IEvent
{
    /// <summary>Called after the pop-up that announces the reward has disappeared.</summary>
    public Action? CallbackOnClaimed { get; init; }
}
