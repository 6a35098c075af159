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

    public const string Extension = ".ogg";

    static readonly string Folder = PathUtility.GetAbsolutePath("sound");
    static readonly ConcurrentDictionary<SoundClip, SoundFile> Known = new();

    /// <summary>The checksum of each possible byte, from which those of longer data are calculated.</summary>
    static readonly uint[] Checksums = [.. Enumerable.Range(0, 256).Select(static value => GetChecksum((byte)value))];

    public bool IsStreamed => Seconds > MaxSecondsOfShortSound;

    /// <summary>Returns the file of a clip. If it is missing, damaged or not a sound, this logs an error and returns null.</summary>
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

    public void ReportDecodingError() => GameLog.Error($"the sound {Path.GetFileName(FullName)} cannot be decoded");

    /// <summary>
    /// Checks an Ogg file and calculates its duration. The whole file is checked, because Raylib can crash or hang while it decodes a
    /// damaged one.
    /// </summary>
    static SoundFile Read(string path)
    {
        byte[] content = File.ReadAllBytes(path);
        int end = 0;
        long samples = 0;
        while (GetPageLength(content.AsSpan(end)) is > 0 and var length)
        {
            samples = BinaryPrimitives.ReadInt64LittleEndian(content.AsSpan(end + 6)); // up to the end of this page
            end += length;
        }
        if (end < content.Length || samples <= 0 || !content.AsSpan(29).StartsWith("vorbis"u8))
            throw new InvalidDataException("This is no sound, or a damaged one.");
        return new SoundFile(path, content.Length, (float)samples / BinaryPrimitives.ReadInt32LittleEndian(content.AsSpan(40)));
    }

    /// <summary>Returns the length of the page at the beginning of this part of an Ogg file; 0 if there is none or it is damaged.</summary>
    static int GetPageLength(ReadOnlySpan<byte> file)
    {
        const int checksumStart = 22, checksumEnd = 26, partsStart = 27;
        if (file.Length < partsStart || !file.StartsWith("OggS"u8)) return 0;
        int length = partsStart + file[partsStart - 1]; // the number of parts, whose lengths follow
        if (length > file.Length) return 0;
        foreach (byte part in file[partsStart..length]) length += part;
        if (length > file.Length) return 0;
        uint checksum = ExtendChecksum(0, file[..checksumStart]);
        checksum = ExtendChecksum(checksum, [0, 0, 0, 0]); // the checksum was calculated with zeros in its own place
        checksum = ExtendChecksum(checksum, file[checksumEnd..length]);
        return checksum == BinaryPrimitives.ReadUInt32LittleEndian(file[checksumStart..]) ? length : 0;
    }

    /// <summary>Returns the checksum of some data and the bytes that follow them.</summary>
    static uint ExtendChecksum(uint checksum, ReadOnlySpan<byte> next)
    {
        foreach (byte value in next) checksum = checksum << 8 ^ Checksums[checksum >> 24 ^ value];
        return checksum;
    }

    static uint GetChecksum(byte value)
    {
        uint checksum = (uint)value << 24;
        for (int bit = 0; bit < 8; bit++) checksum = checksum << 1 ^ (checksum >> 31) * 0x04C11DB7;
        return checksum;
    }
}
