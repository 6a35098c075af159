namespace Framework;

public static class ListExtensions
{
    /// <returns>Nothing from an empty list.</returns>
    public static T? SelectRandom<T>(this IReadOnlyList<T> list) => RandomHelper.RandomItem(list);

    /// <summary>Up to that many, each from another place of the list, in the order of drawing.</summary>
    public static List<T> SelectRandom<T>(this IReadOnlyList<T> list, int number) => [.. RandomHelper.RandomItemEnumerate(list).Take(number)];

    /// <summary>Takes one out of the list.</summary>
    /// <inheritdoc cref="SelectRandom{T}(IReadOnlyList{T})"/>
    public static T? PickRandom<T>(this List<T> list)
    {
        if (list.Count == 0) return default;
        var picked = list.SelectRandom()!;
        list.Remove(picked);
        return picked;
    }

    /// <summary>Takes up to that many out of the list.</summary>
    public static List<T> PickRandom<T>(this List<T> list, int number)
    {
        var picked = new List<T>();
        while (picked.Count < number && list.Count > 0) picked.Add(list.PickRandom()!);
        return picked;
    }

    /// <returns>The list itself.</returns>
    public static IList<T> Swap<T>(this IList<T> list, int indexA, int indexB)
    {
        (list[indexA], list[indexB]) = (list[indexB], list[indexA]);
        return list;
    }

    /// <returns>The place of the first match; -1 without one.</returns>
    public static int IndexOf<T>(this IEnumerable<T> sequence, Func<T, bool> predicate)
    {
        foreach (var (index, item) in sequence.Index())
            if (predicate(item)) return index;
        return -1;
    }
}

public static class DictionaryExtensions
{
    /// <param name="sameKeyOverride">Whether the source's value wins where both have one.</param>
    public static void Merge<TKey, TValue>(this IDictionary<TKey, TValue> target, IEnumerable<KeyValuePair<TKey, TValue>> source, bool sameKeyOverride)
    {
        foreach (var (key, value) in source)
            if (!target.TryAdd(key, value) && sameKeyOverride) target[key] = value;
    }
}
