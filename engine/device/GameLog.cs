namespace Engine;

/// <summary>What the game tells of itself: a file in its data folder, and the list of all that went wrong.</summary>
public static class GameLog
{
    /// <summary>Told of every line, on any thread.</summary>
    static readonly PerRun<Action<string>?> Listener = new();

    public static void Write(string line) => Listener.Value?.Invoke(line);

    public static void Warn(string line) => Write("warning: " + line);

    /// <summary>Something is wrong in the game itself. A test that leaves an error behind fails.</summary>
    public static void Error(string message) => Add(new Fault(Run.Clock.Frame, "log", message));

    internal static void Add(Fault fault)
    {
        Run.Current.Faults.Enqueue(fault);
        Write("error: " + fault);
    }

    internal static void Close() => Listener.Value = null;
}
