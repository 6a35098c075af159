namespace Framework;

/// <summary>
/// Runs signals and callbacks once, at the end of the current frame. A signal that one of these callbacks adds waits for the next frame.
/// Signals and callbacks are ignored after the game's root object was destroyed.
/// </summary>
public abstract partial class AGame
{
    static EndOfFrameQueue? Queue
    {
        get
        {
            var state = ThisRun.Value;
            if (state.IsQuitting) return null;
            if (state.Queue == null && Instance is { } root) root.RegisterEndOfFrameHandler(state.Queue = new EndOfFrameQueue());
            return state.Queue;
        }
    }

    public static void AddEOFSignal(Signal signal) => Queue?.Add(signal);

    public static bool RemoveEOFSignal(Signal signal) => Queue?.Remove(signal) ?? false;

    public static bool ContainsEOFSignal(Signal signal) => Queue?.Contains(signal) ?? false;

    /// <param name="linkedObject">Distinguishes equal callbacks: the same callback runs once for each linked object.</param>
    public static void AddEOFCallback(Action callback, object? linkedObject = null) => Queue?.Add(callback, linkedObject);

    public static bool RemoveEOFCallback(Action callback, object? linkedObject = null) => Queue?.Remove(callback, linkedObject) ?? false;

    public static bool ContainsEOFCallback(Action callback, object? linkedObject = null) =>
        Queue?.Contains(callback, linkedObject) ?? false;
}

public static class SignalExtensions
{
    public static void DispatchOnEOF(this Signal signal) => AGame.AddEOFSignal(signal);
}
