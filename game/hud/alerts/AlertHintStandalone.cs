namespace Game;

/// <summary>
/// Holds an alert hint that belongs to no <see cref="AlertHintGroup"/>. This component neither updates nor shows the hint.
/// </summary>
public sealed class AlertHintStandalone : AViewBehaviour
{
    public required AAlertHint Hint { get; init; }
}
