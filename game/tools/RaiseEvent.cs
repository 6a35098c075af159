namespace Game;

/// <summary>For an event that nothing in the game raises yet.</summary>
public sealed class RaiseEvent(IEvent payload) : DebugButton
{
    protected override void OnClicked()
    {
        GameLog.Write($"raised: {payload.GetType().GetFriendlyName()}");
        UnitorGame.EventAggregator!.Trigger(payload);
    }
}
