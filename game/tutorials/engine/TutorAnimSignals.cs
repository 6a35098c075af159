namespace Game;

/// <summary>Signals that the animations of the tutor character send to the tutorial.</summary>
public static class TutorAnimSignals
{
    static readonly PerRun<Signal> Requested = new(() => new());

    /// <summary>Dispatched when the tutor character has finished its movement, so that the player may tap to continue.</summary>
    public static Signal SignalRequestTapToContinue => Requested.Value;
}
