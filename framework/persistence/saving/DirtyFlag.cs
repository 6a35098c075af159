namespace Framework;

/// <summary>How urgently a changed save object must reach the disk.</summary>
public enum DirtyFlag
{
    NoChange,

    /// <summary>The change does not cause a save, but is written when the object is next saved.</summary>
    Manual,

    /// <summary>The changed save object is written to the disk when the game pauses or ends.</summary>
    OnApplicationPause,
    WithinOneSecond,

    OnEndOfFrame,

    /// <summary>The change is written at once, before <see cref="IDirtyFlag.SetDirty"/> returns.</summary>
    Immediate,
}

public interface IDirtyFlag
{
    DirtyFlag DirtyFlag { get; }

    /// <summary>
    /// Marks the object as changed. The flag says how soon the change must be saved. Ignored if an earlier unsaved change is at least as
    /// urgent.
    /// </summary>
    void SetDirty(DirtyFlag flag);

    /// <summary>Resets the flag, so that earlier changes no longer cause a save.</summary>
    void ClearDirty();

    bool IsDirty();
}
