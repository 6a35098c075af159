namespace Engine;

/// <summary>Files that are written whole or not at all: beside the old one, which is then replaced.</summary>
public static class SafeFile
{
    /// <param name="flush">Waits until the disk has it, so that it also outlives a power cut.</param>
    public static void Write(string file, Action<Stream> write, bool flush = false)
    {
        WriteBeside(file, write, flush);
        Replace(file);
    }

    /// <summary>The first half: the old file still counts.</summary>
    public static void WriteBeside(string file, Action<Stream> write, bool flush = false)
    {
        using var stream = File.Create(Beside(file));
        write(stream);
        stream.Flush(flushToDisk: flush);
    }

    /// <summary>Puts the file that was written beside in the place of the old one.</summary>
    public static void Replace(string file) => File.Move(Beside(file), file, overwrite: true);

    public static bool IsBeside(string file) => File.Exists(Beside(file));

    static string Beside(string file) => file + ".new";
}
