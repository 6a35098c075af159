namespace Game;

/// <summary>Raises an event when the button is clicked. Meant for events that nothing else in the game raises yet.</summary>
public sealed class RaiseEvent(IEvent payload) : DebugButton
{
    protected override void OnClicked()
    {
        GameLog.Write($"raised: {payload.GetType().GetFriendlyName()}");
        UnitorGame.EventAggregator!.Trigger(payload);
    }
}
