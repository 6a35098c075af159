using System.Text;

namespace Framework;

/// <summary>
/// A text file in the save folder. With a key word, the text is encrypted with the word and <see cref="Device.Id"/>. Errors of the disk are
/// thrown to the caller.
/// </summary>
public sealed class SaveFile : IDisposable
{
    readonly Crypt? _crypt;
    StreamWriter? _openFile;

    /// <summary>The text that was last read from the file, before it was decrypted.</summary>
    string _content = "";

    public SaveFile(string name, string? keyWord, string extension)
    {
        SaveTransaction.Begin();
        SaveBackups.Initialize();
        FilePath = ADataStorage.GetFilePath(name, extension);
        if (!string.IsNullOrEmpty(keyWord)) _crypt = DataStorageUtils.MakeCrypt(Device.Id, keyWord);
    }

    public string FilePath { get; }
    public string Name => Path.GetFileName(FilePath);
    public bool Locked => _crypt != null;
    public bool Exists => File.Exists(FilePath);

    /// <summary>
    /// Whether the file stays open and is overwritten. That is faster, but after a crash, the file may contain only half of the text.
    /// </summary>
    public bool KeepFileOpen { get; set; }

    /// <returns>The decrypted text of the file, or null if the file cannot be decrypted.</returns>
    public string? Read() => Decrypt(_content = SafeFile.Read(FilePath));

    /// <returns>The text of the backup, or null if there is none that can be decrypted.</returns>
    public string? ReadBackup() => SaveBackups.Read(Name) is { } content ? Decrypt(content) : null;

    /// <summary>
    /// Schedules a backup of the file, unless its backup is up to date. To be called after <see cref="Read"/>, if the text is undamaged.
    /// </summary>
    public void KeepBackup()
    {
        if (!SaveBackups.IsUpToDate(FilePath)) SaveBackups.Add(Name, _content);
    }

    /// <summary>
    /// Writes a text to the file. While the game pauses or ends, the file is also flushed to the disk, unless <see cref="KeepFileOpen"/> is
    /// set.
    /// </summary>
    /// <param name="joinsTransaction">Whether the file becomes part of the open <see cref="SaveTransaction"/>, if there is one and
    /// <see cref="KeepFileOpen"/> is not set. Must be false on all threads but the main thread.</param>
    public void Write(string text, bool joinsTransaction)
    {
        text = Encrypt(text);
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        if (!KeepFileOpen) Dispose(); // closes the file, which is about to be replaced
        if (KeepFileOpen) WriteInPlace(text);
        else if (!joinsTransaction || !SaveTransaction.TryWrite(Name, WriteText)) WriteAlone();
        SaveBackups.Add(Name, text);

        void WriteAlone()
        {
            SaveTransaction.CompleteInterrupted();
            SafeFile.Write(FilePath, WriteText, flush: Run.Current.IsPaused);
        }

        void WriteText(Stream stream) => stream.Write(Encoding.UTF8.GetBytes(text));
    }

    void WriteInPlace(string text)
    {
        _openFile ??= new(new FileStream(FilePath, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite));
        _openFile.BaseStream.SetLength(0);
        _openFile.Write(text);
        _openFile.Flush();
    }

    public string Encrypt(string text) => _crypt == null ? text : _crypt.Encrypt(text);

    public string? Decrypt(string text) => _crypt == null || _crypt.Decrypt(text, out text!) ? text : null;

    /// <summary>Copies an unreadable file before the next save replaces it. An earlier copy is never overwritten.</summary>
    public void KeepCopy()
    {
        string copy = Path.ChangeExtension(FilePath, "bkp");
        if (!Exists || File.Exists(copy)) return;
        using var source = File.OpenRead(FilePath);
        SafeFile.Write(copy, source.CopyTo, flush: true);
    }

    public void Delete()
    {
        Dispose(); // otherwise, later saves would go into the deleted file
        SaveBackups.Delete(Name);
        File.Delete(FilePath);
        SaveTransaction.Discard(Name);
    }

    public void Dispose()
    {
        _openFile?.Dispose();
        _openFile = null;
    }
}
