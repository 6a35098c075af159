namespace Game;

/// <summary>What the states of the figure's animator tell the lesson.</summary>
public static class TutorAnimSignals
{
    static readonly PerRun<Signal> Requested = new(() => new());

    /// <summary>The figure has done its part. Now the player may tap.</summary>
    public static Signal SignalRequestTapToContinue => Requested.Value;
}
