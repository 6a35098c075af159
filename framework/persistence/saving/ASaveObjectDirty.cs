using Newtonsoft.Json;

namespace Framework;

/// <summary>
/// A save object with a flag that says how soon it must be written. Code that changes the object raises the flag instead of saving. The
/// flag must not be raised in <see cref="ASaveObject.WriteDefaults"/>.
/// </summary>
public abstract class ASaveObjectDirty : ASaveObject, IDirtyFlag
{
    /// <summary>Dispatched when the flag has changed, with the save object and its previous flag.</summary>
    public event Action<ASaveObjectDirty, DirtyFlag>? OnDirtyChangeEvent;

    public DirtyFlag DirtyFlag { get; private set; }

    public virtual void SetDirty(DirtyFlag flag)
    {
        if (flag > DirtyFlag) Change(flag);
    }

    public virtual void ClearDirty()
    {
        if (IsDirty()) Change(DirtyFlag.NoChange);
    }

    public bool IsDirty() => DirtyFlag != DirtyFlag.NoChange;

    /// <summary>Stores a new value in a saved member and schedules a save at the end of the frame.</summary>
    protected void Set<T>(ref T member, T value)
    {
        member = value;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>
    /// Changes an <see cref="SDouble"/>, which is a number that is hard to find in the game's memory, and schedules a save at the end of
    /// the frame.
    /// </summary>
    protected void Set(ref SDouble member, double value)
    {
        member.Value = value;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    void Change(DirtyFlag flag)
    {
        var previous = DirtyFlag;
        DirtyFlag = flag;
        OnDirtyChangeEvent?.Invoke(this, previous);
    }
}

/// <summary>
/// A save object that saves only the members with a <see cref="JsonPropertyAttribute"/>. If a property's setter raises the dirty flag, save
/// the property's field instead, and reset that field in <see cref="ASaveObject.WriteDefaults"/>. Otherwise, loading or resetting the
/// object would raise the flag.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class AJsonSaveObjectDirty : ASaveObjectDirty;
