namespace Engine;

/// <summary>Files that are written whole or not at all: beside the old one, which is then replaced.</summary>
public static class SafeFile
{
    const int Tries = 20, MillisecondsBetween = 100;

    /// <summary>Waits for a backup or a virus scanner that holds the file for a moment.</summary>
    public static string Read(string file)
    {
        for (int i = 1; ; i++)
        {
            try
            {
                using var reader = new StreamReader(file, new FileStreamOptions { Share = FileShare.ReadWrite });
                return reader.ReadToEnd();
            }
            catch (IOException) when (i < Tries)
            {
                Thread.Sleep(MillisecondsBetween);
            }
        }
    }

    /// <param name="flush">Waits until the disk has it, so that it also outlives a power cut.</param>
    public static void Write(string file, Action<Stream> write, bool flush = false)
    {
        WriteTemporary(file, write, flush);
        Replace(file);
    }

    /// <summary>The first half: the old file still counts.</summary>
    public static void WriteTemporary(string file, Action<Stream> write, bool flush = false)
    {
        using var stream = File.Create(Beside(file));
        write(stream);
        stream.Flush(flushToDisk: flush);
    }

    /// <summary>Puts the file that was written beside in the place of the old one.</summary>
    public static void Replace(string file) => Replace([file], waits: Run.CurrentOrNull is { IsPaused: true });

    /// <summary>All that can be; the others stay beside, and this throws.</summary>
    /// <param name="waits">For a virus scanner or a cloud folder that holds a place for a moment: when nobody may come back to it.</param>
    public static void Replace(IEnumerable<string> files, bool waits)
    {
        List<string> left = [.. files];
        for (int i = 1; ; i++)
        {
            Exception? error = null;
            left.RemoveAll(file => TryReplace(file, ref error));
            if (error == null) return;
            if (!waits || i == Tries) throw error;
            Thread.Sleep(MillisecondsBetween);
        }
    }

    static bool TryReplace(string file, ref Exception? error)
    {
        try
        {
            File.Move(Beside(file), file, overwrite: true);
            return true;
        }
        catch (UnauthorizedAccessException) when (new FileInfo(file) is { Exists: true, IsReadOnly: true } marked)
        {
            marked.IsReadOnly = false;
            return !marked.IsReadOnly && TryReplace(file, ref error);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            error = e;
            return false;
        }
    }

    public static bool IsTemporary(string file) => File.Exists(Beside(file));

    public static void DeleteTemporary(string file) => File.Delete(Beside(file));

    static string Beside(string file) => file + ".new";
}
