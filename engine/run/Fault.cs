namespace Engine;

/// <summary>Something that went wrong without stopping the game.</summary>
public sealed record Fault(int Frame, string Where, string Message, Exception? Error = null)
{
    public override string ToString() => $"frame {Frame}: {Where}: {Message}";
}
