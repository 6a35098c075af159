namespace Framework;

/// <summary>
/// The content of one save file. Its storage makes it, fills it and writes it; that takes a constructor without parameters.
/// Life: made → defaults → initialised → loaded, as often as the file is read.
/// </summary>
public abstract class ASaveObject : ISavableObject
{
    /// <summary>The storage's ways to save.</summary>
    public event Func<bool>? SaveEvent;
    public event Func<Action<ASaveObject>?, bool>? AsyncSaveEvent;

    /// <summary>False as well when no storage owns the object.</summary>
    public virtual bool Save() => SaveEvent?.Invoke() ?? false;

    public virtual bool SaveAsync(Action<ASaveObject>? callback = null) => AsyncSaveEvent?.Invoke(callback) ?? false;

    /// <summary>Sets every saved member to its first value.</summary>
    public abstract void WriteDefaults();

    /// <summary>Once, at the end of the storage's construction.</summary>
    public virtual void OnInitialized() { }

    /// <summary>After each load, whether the file was read, missing or unreadable.</summary>
    public virtual void OnLoaded() { }
}
