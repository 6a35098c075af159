namespace Game;

/// <summary>Holds an alert hint that belongs to no <see cref="AlertHintGroup"/>. Not used by the game.</summary>
public sealed class AlertHintStandalone : AViewBehaviour
{
    public required AAlertHint Hint { get; init; }
}
