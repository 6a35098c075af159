namespace Framework;

/// <summary>What a closed window hands back to who opened it.</summary>
public sealed record WindowReturnData(WindowDefinition WindowDefinition, int UniqueID, object? Result = null)
{
    public bool TryCastResult<T>(out T? typedResult)
    {
        (bool fits, typedResult) = Result is T result ? (true, result) : (false, default);
        return fits;
    }
}
