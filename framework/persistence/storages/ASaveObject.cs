namespace Framework;

/// <summary>
/// The content of one save file. A storage creates, loads and saves the object, which therefore needs a constructor without parameters.
/// </summary>
public abstract class ASaveObject : ISavableObject
{
    /// <summary>Raised by <see cref="Save"/>. The storage that owns this object listens to the event and writes the file.</summary>
    public event Func<bool>? SaveEvent;
    public event Func<Action<ASaveObject>?, bool>? AsyncSaveEvent;

    /// <summary>Saves the object through its storage. Returns false if that fails, or if no storage owns the object.</summary>
    public virtual bool Save() => SaveEvent?.Invoke() ?? false;

    public virtual bool SaveAsync(Action<ASaveObject>? callback = null) => AsyncSaveEvent?.Invoke(callback) ?? false;

    /// <summary>
    /// Sets the saved members to their default values. Some classes leave members unchanged that have to survive a reset. Called for a new
    /// object, and again if its save file is missing, cannot be decrypted or is deleted.
    /// </summary>
    public abstract void WriteDefaults();

    /// <summary>
    /// Called by the constructor of the storage that owns this object. If the constructor loads the save file, the members already have
    /// their saved values.
    /// </summary>
    public virtual void OnInitialized() { }

    /// <summary>Called after each attempt to load the save file, even if the file is missing or unreadable.</summary>
    public virtual void OnLoaded() { }
}
