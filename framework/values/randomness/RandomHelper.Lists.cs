namespace Framework;

public static partial class RandomHelper
{
    /// <returns>A random element, or the default value if the list is null or empty.</returns>
    public static T? RandomItem<T>(IReadOnlyList<T>? items, IRandom? customRng = null) =>
        items is null or { Count: 0 } ? default : items[customRng.GlobalRNGIfNull().NextInt(0, items.Count)];

    /// <summary>Returns random elements of a part of a list. No index is chosen twice.</summary>
    /// <param name="endIndex">The index after the last element that can be chosen, or -1 for the end of the list.</param>
    public static T[] RandomItems<T>(IReadOnlyList<T> items, int count, int startIndex = 0, int endIndex = -1, IRandom? customRng = null)
    {
        var result = new T[Math.Max(count, 0)];
        RandomItems(items, count, result, 0, startIndex, endIndex, customRng);
        return result;
    }

    public static void RandomItems<T>(IReadOnlyList<T> items, int count, T[] destArray, int destStartIndex = 0, int sourceStartIndex = 0,
        int sourceEndIndex = -1, IRandom? customRng = null)
    {
        ArgumentNullException.ThrowIfNull(items);
        if (sourceEndIndex == -1) sourceEndIndex = items.Count;
        int length = sourceEndIndex - sourceStartIndex;
        if (sourceStartIndex < 0 || sourceEndIndex > items.Count || count < 0 || count > length)
            throw new ArgumentException($"Cannot take {count} of the elements {sourceStartIndex} to {sourceEndIndex} of {items.Count}.");
        if (destStartIndex < 0 || count > destArray.Length - destStartIndex)
            throw new ArgumentException($"No room for {count} elements from {destStartIndex} on in {destArray.Length}.");
        foreach (int index in RandomIndexEnumerate(length, customRng).Take(count))
            destArray[destStartIndex++] = items[sourceStartIndex + index];
    }

    /// <summary>Returns all elements in random order. Each is chosen when the enumeration reaches it.</summary>
    public static IEnumerable<T> RandomItemEnumerate<T>(IReadOnlyList<T>? items, IRandom? customRng = null) =>
        items == null ? [] : RandomIndexEnumerate(items.Count, customRng).Select(index => items[index]);

    /// <summary>
    /// Returns the numbers from 0 to <paramref name="length"/> - 1 in random order. Each is chosen when the enumeration reaches it.
    /// </summary>
    public static IEnumerable<int> RandomIndexEnumerate(int length, IRandom? customRng = null)
    {
        if (length < 1) yield break;
        var rng = customRng.GlobalRNGIfNull();
        int[] pool = [.. Enumerable.Range(0, length)];
        for (int rest = length; rest > 0;)
        {
            int position = rng.NextInt(0, rest);
            int index = pool[position];
            pool[position] = pool[--rest];
            yield return index;
        }
    }

    /// <summary>
    /// Returns different random numbers in ascending order, from <paramref name="minValue"/> to below <paramref name="maxValue"/>. If that
    /// range has fewer numbers than requested, returns all of them.
    /// </summary>
    public static int[] RandomSortedUniqueRangedArray(int arrayLength, int minValue, int maxValue, IRandom? customRng = null)
    {
        if (minValue >= maxValue) return [];
        int length = maxValue - minValue;
        if (arrayLength >= length) return [.. Enumerable.Range(minValue, length)];
        var rng = customRng.GlobalRNGIfNull();
        int[] taken;
        if (length / 2f < arrayLength)
        {
            taken = [.. RandomIndexEnumerate(length, rng).Take(arrayLength).Select(index => minValue + index)];
        }
        else
        {
            var found = new HashSet<int>(); // cheaper than shuffling all possible numbers, because at most half of them are needed
            while (found.Count < arrayLength) found.Add(rng.NextInt(minValue, maxValue));
            taken = [.. found];
        }
        Array.Sort(taken);
        return taken;
    }

    public static void ShuffleList<T>(IList<T> list, IRandom? customRng = null)
    {
        if (list.Count < 2) return;
        var rng = customRng.GlobalRNGIfNull();
        for (int i = list.Count - 1; i >= 0; i--) list.Swap(i, rng.NextInt(i + 1));
    }
}
