namespace Engine;

/// <summary>
/// Lets only one process use the player's data folder, because two open games would overwrite each other's progress. The lock ends with the
/// process, even after a crash.
/// </summary>
public sealed class DataFolderLock : IDisposable
{
    const int MaxTries = 20, MillisecondsBetweenTries = 100; // about two seconds, because a game that was just closed may still be saving

    readonly FileStream? _file;

    public DataFolderLock()
    {
        string path = Path.Combine(StandardPaths.Data, "in-use");
        for (int i = 0; i < MaxTries && _file == null; i++)
        {
            if (i > 0) Thread.Sleep(MillisecondsBetweenTries);
            try
            {
                Directory.CreateDirectory(StandardPaths.Data);
                _file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                if (e is UnauthorizedAccessException || !File.Exists(path)) return; // no lock is possible in this folder, so the game starts without one
                if (i == 0) SecondInstance.CallToFront();
                else if (SecondInstance.IsCallAnswered) break;
            }
        }
        IsTaken = _file == null;
    }

    /// <summary>Whether the game is already open in another process, which has been asked to come to the front.</summary>
    public bool IsTaken { get; }

    public void Dispose() => _file?.Dispose();
}
