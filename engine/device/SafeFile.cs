namespace Engine;

/// <summary>Files that are written whole or not at all: beside the old one, which is then replaced.</summary>
public static class SafeFile
{
    /// <param name="flush">Waits until the disk has it, so that it also outlives a power cut.</param>
    public static void Write(string file, Action<Stream> write, bool flush = false)
    {
        string beside = file + ".new";
        using (var stream = File.Create(beside))
        {
            write(stream);
            stream.Flush(flushToDisk: flush);
        }
        File.Move(beside, file, overwrite: true);
    }
}
