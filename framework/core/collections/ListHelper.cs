namespace Framework;

public static class ListHelper
{
    /// <summary>
    /// Takes out what the other list names, and every null. One that is shorter than the list takes one match for each of its elements;
    /// any other takes all matches.
    /// </summary>
    /// <returns>How many went.</returns>
    public static int RemoveUnion<T>(this List<T>? list, IReadOnlyCollection<T>? itemsToRemove)
    {
        if (list is not { Count: > 0 } || itemsToRemove is not { Count: > 0 }) return 0;
        int before = list.Count;
        if (itemsToRemove.Count >= before) list.RemoveAll(itemsToRemove.Contains);
        else foreach (var item in itemsToRemove) list.Remove(item);
        list.RemoveAll(static item => item is null);
        return before - list.Count;
    }

    /// <summary>In their order. An error ends it.</summary>
    public static void InvokeAll(this IReadOnlyList<Action?>? callbacks)
    {
        for (int i = 0; i < callbacks?.Count; i++) callbacks[i]?.Invoke();
    }
}
