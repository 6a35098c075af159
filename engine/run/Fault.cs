namespace Engine;

/// <summary>An exception or error that the game has logged.</summary>
public sealed record Fault(int Frame, string Where, string Message, Exception? Error = null)
{
    /// <summary>How often this error has happened. <see cref="Frame"/> is the frame in which it happened first.</summary>
    public int Count { get; internal set; } = 1;

    /// <summary>
    /// Whether both errors are of the same kind and have the same <see cref="Where"/>, so that they are logged only once. The kind is the
    /// type of the exception or, without an exception, the message.
    /// </summary>
    internal bool IsLike(Fault other) =>
        Where == other.Where && Error?.GetType() == other.Error?.GetType() && (Error != null || Message == other.Message);

    public override string ToString() => $"frame {Frame}: {Where}: {Message}";
}
