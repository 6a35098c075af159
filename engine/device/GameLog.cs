namespace Engine;

/// <summary>What the game tells of itself: a file in its data folder, and the list of all that went wrong. Any thread may write.</summary>
public static class GameLog
{
    /// <summary>The latest lines, for whoever has to explain a failure.</summary>
    public static IReadOnlyList<string> LastLines => Run.Current.Log.LastLines;

    public static void Write(string line) => Run.Current.Log.Write(line);

    public static void Warn(string line) => Write("warning: " + line);

    /// <summary>Something is wrong in the game itself. A test that leaves an error behind fails.</summary>
    public static void Error(string message) => Add(new Fault(Run.Clock.Frame, "log", message));

    /// <summary>The same fault again is only counted: one in a step would come sixty times a second.</summary>
    internal static void Add(Fault fault)
    {
        foreach (var known in Run.Current.Faults)
        {
            if (!known.IsLike(fault)) continue;
            known.Count++;
            return;
        }
        Run.Current.Faults.Enqueue(fault);
        Run.Current.Log.WriteError(fault);
    }
}
