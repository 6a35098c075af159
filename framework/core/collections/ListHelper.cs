namespace Framework;

public static class ListHelper
{
    /// <summary>
    /// Removes all nulls and the given items from the list: one occurrence of each item if the list is longer than
    /// <paramref name="itemsToRemove"/>, otherwise all occurrences. Does nothing if no items are given.
    /// </summary>
    /// <returns>The number of removed elements.</returns>
    public static int RemoveUnion<T>(this List<T>? list, IReadOnlyCollection<T>? itemsToRemove)
    {
        if (list is not { Count: > 0 } || itemsToRemove is not { Count: > 0 }) return 0;
        int before = list.Count;
        if (itemsToRemove.Count >= before) list.RemoveAll(itemsToRemove.Contains);
        else foreach (var item in itemsToRemove) list.Remove(item);
        list.RemoveAll(static item => item is null);
        return before - list.Count;
    }

    /// <summary>Calls all callbacks in their order. An exception ends the call, and the remaining callbacks are not called.</summary>
    public static void InvokeAll(this IReadOnlyList<Action?>? callbacks)
    {
        for (int i = 0; i < callbacks?.Count; i++) callbacks[i]?.Invoke();
    }
}
