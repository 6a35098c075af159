using System.Text;

namespace Framework;

/// <summary>One text in the save folder. With a key word it is locked with <see cref="Device.Id"/>. Its errors are the caller's to handle.</summary>
public sealed class SaveFile : IDisposable
{
    readonly Crypt? _crypt;
    StreamWriter? _kept;
    string _letters = "";

    public SaveFile(string name, string? keyWord, string extension)
    {
        SaveTransaction.Begin();
        SaveBackups.Look();
        FilePath = ADataStorage.GetFilePath(name, extension);
        if (!string.IsNullOrEmpty(keyWord)) _crypt = DataStorageUtils.MakeCrypt(Device.Id, keyWord);
    }

    public string FilePath { get; }
    public string Name => Path.GetFileName(FilePath);
    public bool Locked => _crypt != null;
    public bool Exists => File.Exists(FilePath);

    /// <summary>Rewrites the open file in place: quicker, but a crash can leave half of it.</summary>
    public bool KeepFileOpen { get; set; }

    /// <returns>None when it cannot be deciphered.</returns>
    public string? Read() => Decrypt(_letters = SafeFile.Read(FilePath));

    /// <returns>None without a copy that can be deciphered.</returns>
    public string? ReadBackup() => SaveBackups.Read(Name) is { } letters ? Decrypt(letters) : null;

    /// <summary>Of what was read and proved whole, if the present copy is older.</summary>
    public void KeepBackup()
    {
        if (!SaveBackups.IsMade(FilePath)) SaveBackups.Note(Name, _letters);
    }

    /// <summary>What is written while the game pauses or ends may be the last for long: that also outlives a power cut.</summary>
    /// <param name="joinsPass">If one is open. What another thread writes never does.</param>
    public void Write(string text, bool joinsPass)
    {
        text = Encrypt(text);
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        if (!KeepFileOpen) Dispose(); // the file is about to be replaced
        if (KeepFileOpen) WriteInPlace(text);
        else if (!joinsPass || !SaveTransaction.TryWrite(Name, WriteText)) WriteAlone();
        SaveBackups.Note(Name, text);

        void WriteAlone()
        {
            SaveTransaction.CompleteInterrupted();
            SafeFile.Write(FilePath, WriteText, flush: Run.Current.IsPaused);
        }

        void WriteText(Stream stream) => stream.Write(Encoding.UTF8.GetBytes(text));
    }

    void WriteInPlace(string text)
    {
        _kept ??= new(new FileStream(FilePath, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite));
        _kept.BaseStream.SetLength(0);
        _kept.Write(text);
        _kept.Flush();
    }

    public string Encrypt(string text) => _crypt == null ? text : _crypt.Encrypt(text);

    public string? Decrypt(string text) => _crypt == null || _crypt.Decrypt(text, out text!) ? text : null;

    /// <summary>Of an unreadable file, before the next save replaces it. The first copy stays for good.</summary>
    public void KeepCopy()
    {
        string copy = Path.ChangeExtension(FilePath, "bkp");
        if (!Exists || File.Exists(copy)) return;
        using var source = File.OpenRead(FilePath);
        SafeFile.Write(copy, source.CopyTo, flush: true);
    }

    public void Delete()
    {
        Dispose(); // or later saves would go into the deleted file
        SaveBackups.Delete(Name);
        File.Delete(FilePath);
        SaveTransaction.Discard(Name);
    }

    public void Dispose()
    {
        _kept?.Dispose();
        _kept = null;
    }
}
