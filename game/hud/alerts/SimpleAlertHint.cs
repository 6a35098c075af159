namespace Game;

/// <summary>For a feature where nothing waits for the player: he is told that it is new, and reminded of it.</summary>
public sealed class SimpleAlertHint : AAlertHint
{
    public override int GetNumAlerts() => 0;
}
