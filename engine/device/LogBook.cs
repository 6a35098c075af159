using System.Globalization;

namespace Engine;

/// <summary>
/// The log of one run. The latest lines are kept in memory. After <see cref="Open"/> was called, all lines are also written to a file.
/// </summary>
sealed class LogBook(Clock clock)
{
    const int MaxLinesInMemory = 200;

    readonly Lock _lock = new();
    readonly Queue<string> _lastLines = new();
    StreamWriter? _file;

    public string[] LastLines
    {
        get
        {
            lock (_lock) return [.. _lastLines];
        }
    }

    /// <summary>Starts the file game.log in the folder. The log of the previous run is renamed to game-before.log.</summary>
    public void Open(string folder)
    {
        string path = Path.Combine(folder, "game.log");
        try
        {
            if (File.Exists(path)) File.Move(path, Path.Combine(folder, "game-before.log"), overwrite: true);
            WriteTo(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ParentConsole.WriteError($"The log cannot be written: {e.Message}");
        }
    }

    /// <summary>Writes the lines that are in memory to the stream, and from now on also each new line.</summary>
    public void WriteTo(Stream stream)
    {
        lock (_lock)
        {
            _file = new StreamWriter(stream) { AutoFlush = true };
            foreach (string line in _lastLines) ToFile(file => file.WriteLine(line));
        }
    }

    public void Write(string line)
    {
        line = string.Create(CultureInfo.InvariantCulture, $"{clock.UtcNow:HH:mm:ss.fff} {line}");
        lock (_lock)
        {
            if (_lastLines.Count == MaxLinesInMemory) _lastLines.Dequeue();
            _lastLines.Enqueue(line);
            ToFile(file => file.WriteLine(line));
        }
    }

    /// <summary>
    /// Logs an error, with the stack trace if there is one. If there is a log file, a short version also appears on the terminal, for
    /// developers.
    /// </summary>
    public void WriteError(Fault fault)
    {
        Write($"error: {fault}{(fault.Error == null ? "" : Environment.NewLine + fault.Error)}");
        if (_file != null) ParentConsole.WriteError(fault.ToString());
    }

    /// <summary>Closes the log file, after logging how often each repeated error has occurred.</summary>
    public void Close(IEnumerable<Fault> faults)
    {
        foreach (var fault in faults.Where(fault => fault.Count > 1)) Write($"{fault.Count} times: {fault}");
        Write("left");
        lock (_lock)
        {
            ToFile(static file => file.Dispose());
            _file = null;
        }
    }

    /// <summary>Writes to the log file, if there is one. Errors such as a full disk are ignored.</summary>
    void ToFile(Action<StreamWriter> write)
    {
        try
        {
            if (_file != null) write(_file);
        }
        catch (IOException) { }
    }
}
