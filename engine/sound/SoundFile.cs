using System.Buffers.Binary;
using System.Collections.Concurrent;

namespace Engine;

/// <summary>What is known of a sound's file without decoding it. Files never change, so all runs of a process share this.</summary>
sealed record SoundFile(string FullName, long Bytes, float Seconds)
{
    /// <summary>Longer ones are songs: they are decoded while they play.</summary>
    const float LongestDecoded = 10;

    /// <summary>Enough for the first page, and more than the last one can have.</summary>
    const int HeadBytes = 64, TailBytes = 65536;

    public const string Ending = ".ogg";

    static readonly string Folder = PathUtility.GetAbsolutePath("sound");
    static readonly ConcurrentDictionary<SoundClip, SoundFile> Known = new();

    public bool IsStreamed => Seconds > LongestDecoded;

    /// <summary>None, and a logged error, when the file is missing or no sound.</summary>
    public static SoundFile? Of(SoundClip clip)
    {
        if (Known.TryGetValue(clip, out var file)) return file;
        string path = Path.Combine(Folder, clip.Name + Ending);
        try
        {
            return Known[clip] = Read(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            GameLog.Error($"the sound {clip.Name} cannot be read: {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// For the library. Windows opens no file for it whose path has a letter outside the system's old alphabet. The content does not move in
    /// memory: songs are decoded while they play.
    /// </summary>
    public byte[] ReadAll()
    {
        using var file = File.OpenHandle(FullName);
        byte[] content = GC.AllocateUninitializedArray<byte>((int)RandomAccess.GetLength(file), pinned: true);
        RandomAccess.Read(file, content, fileOffset: 0);
        return content;
    }

    /// <summary>The first page tells the samples a second, the last one how many there are.</summary>
    static SoundFile Read(string path)
    {
        using var file = File.OpenHandle(path);
        long length = RandomAccess.GetLength(file);
        Span<byte> head = stackalloc byte[HeadBytes], tail = stackalloc byte[TailBytes];
        head = head[..RandomAccess.Read(file, head, fileOffset: 0)];
        tail = tail[..RandomAccess.Read(file, tail, Math.Max(0, length - TailBytes))];
        int last = tail.LastIndexOf("OggS"u8);
        if (head.Length < HeadBytes || !head[29..].StartsWith("vorbis"u8) || last < 0 || last + 14 > tail.Length)
            throw new InvalidDataException("This is no sound, or only the beginning of one.");
        int rate = BinaryPrimitives.ReadInt32LittleEndian(head[40..]);
        long samples = BinaryPrimitives.ReadInt64LittleEndian(tail[(last + 6)..]);
        return new SoundFile(path, length, (float)samples / rate);
    }
}
