namespace Engine;

/// <summary>
/// The player's files belong to one game at a time: two would undo what each other earns. The claim ends with the process, however that
/// ends.
/// </summary>
public sealed class DataFolderLock : IDisposable
{
    const int Tries = 20, MillisecondsBetween = 100; // a game that was just closed still writes

    readonly FileStream? _file;

    public DataFolderLock()
    {
        string path = Path.Combine(StandardPaths.Data, "in-use");
        for (int i = 0; i < Tries && _file == null; i++)
        {
            if (i > 0) Thread.Sleep(MillisecondsBetween);
            try
            {
                Directory.CreateDirectory(StandardPaths.Data);
                _file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                if (e is UnauthorizedAccessException || !File.Exists(path)) return; // a folder that takes no files keeps nobody out
                if (i == 0) SecondInstance.Call();
                else if (SecondInstance.IsHeard) break;
            }
        }
        IsTaken = _file == null;
    }

    /// <summary>By another game that is open, and has been called to the front.</summary>
    public bool IsTaken { get; }

    public void Dispose() => _file?.Dispose();
}
