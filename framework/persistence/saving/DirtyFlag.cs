namespace Framework;

/// <summary>How urgently a changed save object must reach the disk.</summary>
public enum DirtyFlag
{
    NoChange,

    /// <summary>The change does not cause a save, but is written when the object is next saved.</summary>
    Manual,

    /// <summary>The change is written when the game pauses or ends.</summary>
    OnApplicationPause,
    WithinOneSecond,

    OnEndOfFrame,

    /// <summary>The change is written at once, before <see cref="IDirtyFlag.SetDirty"/> returns.</summary>
    Immediate,
}

public interface IDirtyFlag
{
    DirtyFlag DirtyFlag { get; }

    /// <summary>Raises the flag. A flag that is already higher stays as it is.</summary>
    void SetDirty(DirtyFlag flag);

    /// <summary>Resets the flag, so that earlier changes no longer cause a save.</summary>
    void ClearDirty();

    bool IsDirty();
}
