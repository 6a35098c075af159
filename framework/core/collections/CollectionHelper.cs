namespace Framework;

/// <summary>Clears a collection, or creates an empty one if it is null.</summary>
public static class CollectionHelper
{
    public static List<T> ClearOrCreateNew<T>(List<T>? currentValue)
    {
        currentValue?.Clear();
        return currentValue ?? [];
    }

    public static Queue<T> ClearOrCreateNew<T>(Queue<T>? currentValue)
    {
        currentValue?.Clear();
        return currentValue ?? new();
    }

    public static Dictionary<TKey, TValue> ClearOrCreateNew<TKey, TValue>(Dictionary<TKey, TValue>? currentValue) where TKey : notnull
    {
        currentValue?.Clear();
        return currentValue ?? [];
    }
}
