namespace Framework;

/// <summary>How urgently a changed save object must reach the disk.</summary>
public enum DirtyFlag
{
    NoChange,

    /// <summary>Only an explicit save writes it.</summary>
    Manual,

    /// <summary>When the game pauses or ends.</summary>
    OnApplicationPause,
    WithinOneSecond,

    OnEndOfFrame,

    /// <summary>Inside the call that raises the flag.</summary>
    Immediate,
}

public interface IDirtyFlag
{
    DirtyFlag DirtyFlag { get; }

    /// <summary>Raises the flag; it is never lowered but by saving.</summary>
    void SetDirty(DirtyFlag flag);

    /// <summary>Drops what waits to be saved.</summary>
    void ClearDirty();

    bool IsDirty();
}
