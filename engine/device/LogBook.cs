using System.Globalization;

namespace Engine;

/// <summary>The lines of one run: the latest in memory, and all in a file once a host has opened one.</summary>
sealed class LogBook(Clock clock)
{
    const int LinesKept = 200;

    readonly Lock _door = new();
    readonly Queue<string> _last = new();
    StreamWriter? _file;

    public string[] LastLines
    {
        get
        {
            lock (_door) return [.. _last];
        }
    }

    /// <summary>Begins game.log; the one of the run before stays beside it.</summary>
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
            Console.Error.WriteLine($"The log cannot be written: {e.Message}");
        }
    }

    /// <summary>From here on, with the lines that are there already.</summary>
    public void WriteTo(Stream stream)
    {
        lock (_door)
        {
            _file = new StreamWriter(stream) { AutoFlush = true };
            foreach (string line in _last) ToFile(file => file.WriteLine(line));
        }
    }

    public void Write(string line)
    {
        line = string.Create(CultureInfo.InvariantCulture, $"{clock.UtcNow:HH:mm:ss.fff} {line}");
        lock (_door)
        {
            if (_last.Count == LinesKept) _last.Dequeue();
            _last.Enqueue(line);
            ToFile(file => file.WriteLine(line));
        }
    }

    /// <summary>The file gets the whole story; a developer who started the game from a terminal sees the line there too.</summary>
    public void WriteError(Fault fault)
    {
        Write($"error: {fault}{(fault.Error == null ? "" : Environment.NewLine + fault.Error)}");
        if (_file != null) Console.Error.WriteLine(fault);
    }

    /// <summary>Ends the file, with the number of those errors that came more than once.</summary>
    public void Close(IEnumerable<Fault> faults)
    {
        foreach (var fault in faults.Where(fault => fault.Count > 1)) Write($"{fault.Count} times: {fault}");
        Write("left");
        lock (_door)
        {
            ToFile(static file => file.Dispose());
            _file = null;
        }
    }

    /// <summary>A full disk costs the game no more than the line.</summary>
    void ToFile(Action<StreamWriter> write)
    {
        try
        {
            if (_file != null) write(_file);
        }
        catch (IOException) { }
    }
}
