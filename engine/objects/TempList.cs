namespace Engine;

/// <summary>
/// A temporary list from a pool. <c>using var found = TempList&lt;Image&gt;.Rent();</c> returns it to the pool at the end of the block.
/// </summary>
public sealed class TempList<T> : List<T>, IDisposable
{
    [ThreadStatic] static Stack<TempList<T>>? _free;

    bool _isRented;

    TempList() { }

    public static TempList<T> Rent()
    {
        var list = _free is { Count: > 0 } ? _free.Pop() : new();
        list._isRented = true;
        return list;
    }

    public void Dispose()
    {
        if (!_isRented) return; // a list that is returned to the pool twice would be rented to two callers at the same time
        _isRented = false;
        Clear();
        (_free ??= new()).Push(this);
    }
}
