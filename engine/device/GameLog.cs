namespace Engine;

/// <summary>The log of the current run: a file in the data folder, and a list of all errors. Any thread may write to it.</summary>
public static class GameLog
{
    /// <summary>The latest lines of the log, from the oldest to the newest.</summary>
    public static IReadOnlyList<string> LastLines => Run.Current.Log.LastLines;

    public static void Write(string line) => Run.Current.Log.Write(line);

    public static void Warn(string line) => Write("warning: " + line);

    /// <summary>Logs an error in the code or data of the game. A test that does not expect the error fails.</summary>
    public static void Error(string message) => Add(new Fault(Run.Clock.Frame, "log", message));

    /// <summary>Logs a fault, or only counts it if it has occurred before: an error in every frame would fill the log.</summary>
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
