namespace Game;

/// <summary>The badges of a feature in which nothing has to be counted. The feature can only be marked as new or as recommended.</summary>
public sealed class SimpleAlertHint : AAlertHint
{
    public override int GetNumAlerts() => 0;
}
