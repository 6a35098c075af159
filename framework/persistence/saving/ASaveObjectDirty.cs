using Newtonsoft.Json;

namespace Framework;

/// <summary>
/// A save object that says how soon it must be written. Its features change it and raise its flag, and never save by themselves.
/// Not to be raised in <see cref="ASaveObject.WriteDefaults"/>.
/// </summary>
public abstract class ASaveObjectDirty : ASaveObject, IDirtyFlag
{
    /// <summary>Tells the object and its flag before the change.</summary>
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

    /// <summary>For setters: stores the value, which is then written at the end of the frame.</summary>
    protected void Set<T>(ref T member, T value)
    {
        member = value;
        SetDirty(DirtyFlag.OnEndOfFrame);
    }

    /// <summary>Lets the masked number change its place.</summary>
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
/// Saves exactly the members that carry the <see cref="JsonPropertyAttribute"/>. Of a property whose setter raises the flag, mark the
/// field, by its name in the file, or each load would cause a save. What <see cref="ASaveObject.WriteDefaults"/> begins anew needs a
/// field of its own, since the setter may not be called there.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class AJsonSaveObjectDirty : ASaveObjectDirty;
