namespace Framework;

/// <summary>
/// A sorted list. Each added element is inserted at its position in the order, after equal elements. Elements that are set by their index
/// are not sorted.
/// </summary>
public abstract class APriorityList<T> : List<T>, IList<T>
{
    const string NoInsertion = "Insert not allowed in PriorityList!";

    protected APriorityList(int capacity = 0) : base(capacity) { }

    protected APriorityList(IEnumerable<T> collection)
    {
        ArgumentNullException.ThrowIfNull(collection);
        AddRange(collection);
    }

    /// <returns>Below 0 if the first item comes before the second.</returns>
    protected abstract int Compare(T item1, T item2);

    public new void Add(T item)
    {
        int index = 0;
        while (index < Count && Compare(item, this[index]) >= 0) index++;
        base.Insert(index, item);
    }

    public new void AddRange(IEnumerable<T> collection)
    {
        foreach (var item in collection) Add(item);
    }

    public new void Insert(int index, T item) => throw new InvalidOperationException(NoInsertion);

    public new void InsertRange(int index, IEnumerable<T> collection) => throw new InvalidOperationException(NoInsertion);
}

/// <summary>A list that is sorted by how its elements compare with each other.</summary>
public class PriorityList<T> : APriorityList<T> where T : IComparable<T>
{
    public PriorityList(int capacity = 0) : base(capacity) { }
    public PriorityList(IEnumerable<T> collection) : base(collection) { }

    protected override int Compare(T item1, T item2) => item1.CompareTo(item2);
}

/// <summary>A list that is sorted by <see cref="IIntPriorityItem.ItemPriority"/>, lowest first.</summary>
public sealed class IntPriorityList<T> : APriorityList<T> where T : IIntPriorityItem
{
    protected override int Compare(T item1, T item2) => item1.ItemPriority.CompareTo(item2.ItemPriority);
}

/// <summary>
/// A sorted list from a pool. Disposing of the list returns it to the pool: <c>using var newest =
/// TempPriorityList&lt;Badge&gt;.GetList();</c>.
/// </summary>
public sealed class TempPriorityList<T> : PriorityList<T>, IDisposable where T : IComparable<T>
{
    const int MaxCount = 254, MaxFree = 10;

    [ThreadStatic] static Stack<TempPriorityList<T>>? _pool;

    bool _isTaken;

    TempPriorityList() { }

    public static TempPriorityList<T> GetList(int count = 0)
    {
        var list = _pool is { Count: > 0 } ? _pool.Pop() : new();
        list._isTaken = true;
        list.EnsureCapacity(count);
        return list;
    }

    public static TempPriorityList<T> GetList(IEnumerable<T> collection)
    {
        var list = GetList();
        list.AddRange(collection);
        return list;
    }

    /// <summary>Returns the list to the pool, unless the list has grown too large or the pool is full.</summary>
    public void Dispose()
    {
        if (!_isTaken) return; // otherwise, a second call would add the list to the pool again, and two callers could get the same list
        _isTaken = false;
        bool isSmall = Count <= MaxCount;
        Clear();
        _pool ??= new();
        if (isSmall && _pool.Count < MaxFree) _pool.Push(this);
    }
}
