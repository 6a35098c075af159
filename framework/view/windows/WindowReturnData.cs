namespace Framework;

/// <summary>The result of a closed window, for the code that has opened it.</summary>
public sealed record WindowReturnData(WindowDefinition WindowDefinition, int UniqueID, object? Result = null)
{
    public bool TryCastResult<T>(out T? typedResult)
    {
        (bool fits, typedResult) = Result is T result ? (true, result) : (false, default);
        return fits;
    }
}
