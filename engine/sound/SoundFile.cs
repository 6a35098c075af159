using System.Buffers.Binary;
using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// The path, size and duration of a sound file. If several games run in one process, as in the tests, they share this data, because the
/// files never change.
/// </summary>
sealed record SoundFile(string FullName, long Bytes, float Seconds)
{
    /// <summary>The maximum duration of a short sound, in seconds. Longer ones are songs, which are decoded while they play.</summary>
    const float MaxSecondsOfShortSound = 10;

    /// <summary>
    /// The number of bytes to read at the beginning and at the end of an Ogg file. They include its first and its last block of data.
    /// </summary>
    const int HeadBytes = 64, TailBytes = 65536;

    public const string Extension = ".ogg";

    static readonly string Folder = PathUtility.GetAbsolutePath("sound");
    static readonly ConcurrentDictionary<SoundClip, SoundFile> Known = new();

    public bool IsStreamed => Seconds > MaxSecondsOfShortSound;

    /// <summary>Returns the file of a clip. If it is missing or not a sound, this logs an error and returns null.</summary>
    public static SoundFile? Of(SoundClip clip)
    {
        if (Known.TryGetValue(clip, out var file)) return file;
        string path = Path.Combine(Folder, clip.Name + Extension);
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
    /// Reads the whole file, because on Windows, Raylib cannot open some paths with foreign letters. The array never moves in memory,
    /// because songs are decoded from it while they play.
    /// </summary>
    public byte[] ReadAll()
    {
        using var file = File.OpenHandle(FullName);
        byte[] content = GC.AllocateUninitializedArray<byte>((int)RandomAccess.GetLength(file), pinned: true);
        RandomAccess.Read(file, content, fileOffset: 0);
        return content;
    }

    /// <summary>
    /// Reads the beginning and the end of an Ogg file. They contain the sample rate and the number of samples, from which the duration can
    /// be calculated without decoding the file.
    /// </summary>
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
