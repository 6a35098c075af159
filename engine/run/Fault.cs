namespace Engine;

/// <summary>Something that went wrong without stopping the game.</summary>
public sealed record Fault(int Frame, string Where, string Message, Exception? Error = null)
{
    /// <summary>How often it happened, from the frame on in which it did first.</summary>
    public int Count { get; internal set; } = 1;

    /// <summary>The same kind of error at the same place. Errors without an exception have only their message to tell them apart.</summary>
    internal bool IsLike(Fault other) =>
        Where == other.Where && Error?.GetType() == other.Error?.GetType() && (Error != null || Message == other.Message);

    public override string ToString() => $"frame {Frame}: {Where}: {Message}";
}
