namespace Engine;

/// <summary>A list for a moment: <c>using var found = TempList&lt;Image&gt;.Take();</c>. It is used again afterwards.</summary>
public sealed class TempList<T> : List<T>, IDisposable
{
    [ThreadStatic] static Stack<TempList<T>>? _free;

    bool _isTaken;

    TempList() { }

    public static TempList<T> Rent()
    {
        var list = _free is { Count: > 0 } ? _free.Pop() : new();
        list._isTaken = true;
        return list;
    }

    public void Dispose()
    {
        if (!_isTaken) return; // a second return would hand the list to two users
        _isTaken = false;
        Clear();
        (_free ??= new()).Push(this);
    }
}
