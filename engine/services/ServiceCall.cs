namespace Engine;

/// <summary>How a call to an outside service ended.</summary>
public enum Outcome { Done, Cancelled, Failed }

static class ServiceCall
{
    /// <summary>Passes an outcome to the callback after the given time in seconds, at the earliest on the next frame.</summary>
    public static void Answer(float seconds, Outcome outcome, Action<Outcome> callback) =>
        Run.Post(() => Tween.To(static () => 0, static _ => { }, 0, 0).After(seconds).InRealTime().OnComplete(() => callback(outcome)));
}
