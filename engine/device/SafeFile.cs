namespace Engine;

/// <summary>Writes each file completely or not at all: the content goes into a temporary file, which then replaces the old one.</summary>
public static class SafeFile
{
    const int MaxTries = 20, MillisecondsBetweenTries = 100;

    /// <summary>Reads a text file.</summary>
    /// <param name="waits">Whether to try again for up to two seconds if another program, such as a virus scanner, locks the file.</param>
    public static string Read(string file, bool waits = true)
    {
        for (int i = 1; ; i++)
        {
            try
            {
                using var reader = new StreamReader(file, new FileStreamOptions { Share = FileShare.ReadWrite });
                return reader.ReadToEnd();
            }
            catch (IOException) when (waits && i < MaxTries)
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
    }

    /// <param name="flush">Whether to wait until the content is on the disk, so that it survives a power cut.</param>
    public static void Write(string file, Action<Stream> write, bool flush = false)
    {
        WriteTemporary(file, write, flush);
        Replace(file);
    }

    /// <summary>Writes only the temporary file. The old file stays valid until <c>Replace</c> is called.</summary>
    public static void WriteTemporary(string file, Action<Stream> write, bool flush = false)
    {
        using var stream = CreateTemporary(file);
        write(stream);
        bool isTest = Run.CurrentOrNull is { Options.IsInteractive: false }; // tests do not wait, because macOS needs long for each file
        stream.Flush(flushToDisk: flush && !isTest);
    }

    static FileStream CreateTemporary(string file)
    {
        try
        {
            return File.Create(TemporaryPathOf(file));
        }
        catch (UnauthorizedAccessException)
        {
            // A crash can leave a temporary file that belongs to another user. It can be deleted, but not overwritten.
            DeleteTemporary(file);
            return File.Create(TemporaryPathOf(file));
        }
    }

    /// <summary>
    /// Replaces the file by its temporary file. If another program locks the file, this tries again only while the game is paused.
    /// </summary>
    public static void Replace(string file) => Replace([file], waits: Run.CurrentOrNull is { IsPaused: true });

    /// <summary>
    /// Replaces the files by their temporary files. If this fails for some of them, it still replaces the others, and then throws an
    /// exception. The remaining temporary files are kept.
    /// </summary>
    /// <param name="waits">Whether to try again for up to two seconds if files are locked. For callers that may not be able to try again
    /// later.</param>
    public static void Replace(IEnumerable<string> files, bool waits)
    {
        List<string> remaining = [.. files];
        for (int i = 1; ; i++)
        {
            Exception? error = null;
            remaining.RemoveAll(file => TryReplace(file, ref error));
            if (error == null) return;
            if (!waits || i == MaxTries) throw error;
            Thread.Sleep(MillisecondsBetweenTries);
        }
    }

    static bool TryReplace(string file, ref Exception? error)
    {
        try
        {
            File.Move(TemporaryPathOf(file), file, overwrite: true);
            return true;
        }
        catch (UnauthorizedAccessException) when (new FileInfo(file) is { Exists: true, IsReadOnly: true } readOnlyFile)
        {
            readOnlyFile.IsReadOnly = false;
            return !readOnlyFile.IsReadOnly && TryReplace(file, ref error);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            error = e;
            return false;
        }
    }

    public static bool HasTemporary(string file) => File.Exists(TemporaryPathOf(file));

    public static void DeleteTemporary(string file) => File.Delete(TemporaryPathOf(file));

    /// <summary>Deletes all temporary files in a folder, if possible.</summary>
    public static void DeleteTemporaries(string folder)
    {
        try
        {
            foreach (string file in Directory.GetFiles(folder, TemporaryPathOf("*"))) File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            GameLog.Warn($"temporary files cannot be deleted: {e.Message}");
        }
    }

    static string TemporaryPathOf(string file) => file + ".new";
}
