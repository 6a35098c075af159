namespace Framework;

/// <summary>A collection that returns random items. The probability of an item is in proportion to its weight.</summary>
public sealed class WeightedRandomBag<T>
{
    readonly record struct Entry(float AccumulatedWeight, float Weight, T Item);

    readonly Random _random = RandomHelper.NewSystemRng();
    readonly List<Entry> _entries = [];
    float _accumulatedWeight;

    public WeightedRandomBag() { }

    public WeightedRandomBag(IEnumerable<T> values, Func<T, float> weightGetter, Predicate<T>? filter = null)
    {
        foreach (var value in values)
            if (filter == null || filter(value)) AddEntry(value, weightGetter(value));
    }

    /// <summary>Creates a bag from objects that contain both the items and their weights.</summary>
    public static WeightedRandomBag<T> GenerateFrom<TWrapper>(
        IEnumerable<TWrapper> wrappers, Func<TWrapper, T> valueGetter, Func<TWrapper, float> weightGetter, Predicate<T>? filter = null)
    {
        var bag = new WeightedRandomBag<T>();
        foreach (var wrapper in wrappers)
        {
            var value = valueGetter(wrapper);
            if (filter == null || filter(value)) bag.AddEntry(value, weightGetter(wrapper));
        }
        return bag;
    }

    public int Count => _entries.Count;

    public void AddEntry(T item, float weight) => _entries.Add(new(_accumulatedWeight += weight, weight, item));

    /// <summary>Removes the first entry with this item.</summary>
    public bool TryRemoveEntry(T item)
    {
        int index = _entries.FindIndex(entry => EqualityComparer<T>.Default.Equals(entry.Item, item));
        if (index >= 0) RemoveAt(index);
        return index >= 0;
    }

    /// <returns>A random item, or the type's default value if this collection is empty.</returns>
    public T? GetRandom() => Draw() is >= 0 and var index ? _entries[index].Item : default;

    public T? GetRandomAndRemove()
    {
        int index = Draw();
        if (index < 0) return default;
        var item = _entries[index].Item;
        RemoveAt(index);
        return item;
    }

    int Draw()
    {
        double threshold = _random.NextDouble() * _accumulatedWeight;
        return _entries.FindIndex(entry => entry.AccumulatedWeight >= threshold);
    }

    void RemoveAt(int index)
    {
        _entries.RemoveAt(index);
        _accumulatedWeight = 0;
        for (int i = 0; i < _entries.Count; i++)
            _entries[i] = _entries[i] with { AccumulatedWeight = _accumulatedWeight += _entries[i].Weight };
    }
}
