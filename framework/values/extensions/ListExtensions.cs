namespace Framework;

public static class ListExtensions
{
    /// <returns>A random element, or the default value if the list is empty.</returns>
    public static T? SelectRandom<T>(this IReadOnlyList<T> list) => RandomHelper.RandomItem(list);

    /// <summary>Returns up to <paramref name="number"/> random elements in random order. No index is chosen twice.</summary>
    public static List<T> SelectRandom<T>(this IReadOnlyList<T> list, int number) => [.. RandomHelper.RandomItemEnumerate(list).Take(number)];

    /// <summary>Removes a random element and returns it.</summary>
    /// <inheritdoc cref="SelectRandom{T}(IReadOnlyList{T})"/>
    public static T? PickRandom<T>(this List<T> list)
    {
        if (list.Count == 0) return default;
        var picked = list.SelectRandom()!;
        list.Remove(picked);
        return picked;
    }

    /// <summary>Removes up to <paramref name="number"/> random elements and returns them.</summary>
    public static List<T> PickRandom<T>(this List<T> list, int number)
    {
        var picked = new List<T>();
        while (picked.Count < number && list.Count > 0) picked.Add(list.PickRandom()!);
        return picked;
    }

    /// <returns>The list itself, not a copy.</returns>
    public static IList<T> Swap<T>(this IList<T> list, int indexA, int indexB)
    {
        (list[indexA], list[indexB]) = (list[indexB], list[indexA]);
        return list;
    }

    /// <returns>The index of the first match, or -1 if there is none.</returns>
    public static int IndexOf<T>(this IEnumerable<T> sequence, Func<T, bool> predicate)
    {
        foreach (var (index, item) in sequence.Index())
            if (predicate(item)) return index;
        return -1;
    }
}

public static class DictionaryExtensions
{
    /// <param name="sameKeyOverride">Whether values of the source replace those of the target that have the same key.</param>
    public static void Merge<TKey, TValue>(this IDictionary<TKey, TValue> target, IEnumerable<KeyValuePair<TKey, TValue>> source, bool sameKeyOverride)
    {
        foreach (var (key, value) in source)
            if (!target.TryAdd(key, value) && sameKeyOverride) target[key] = value;
    }
}
