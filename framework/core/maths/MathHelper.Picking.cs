namespace Framework;

/// <summary>
/// Functions for random choices and for filtering lists. The random choices use a shared random generator if the caller passes none.
/// </summary>
public static partial class MathHelper
{
    /// <summary>Returns a random number from <paramref name="min"/> to below <paramref name="max"/>.</summary>
    public static long RandomRange(long min, long max) => RandomHelper.RandomRange(min, max);

    /// <returns>A random index whose probability is in proportion to its weight, or -1 if there are no weights.</returns>
    public static int RandomWeighted(float[]? weights, Random? customRng = null) => RandomHelper.RandomWeighted(weights, Source(customRng));

    /// <returns>A random element, or the default value if the list is null or empty.</returns>
    public static T? RandomItem<T>(IReadOnlyList<T>? items, Random? customRng = null) => RandomHelper.RandomItem(items, Source(customRng));

    static SystemRandom Source(Random? customRng) => new(customRng ?? RandomHelper.SystemRng);

    /// <summary>Removes all elements that fail the filter, which is called once for each. Changes the order of the list.</summary>
    public static void BatchListFilter<T>(List<T>? list, Predicate<T> filterMethod)
    {
        if (list == null) return;
        int kept = 0, last = list.Count;
        while (kept < last)
        {
            if (filterMethod(list[kept])) kept++;
            else list[kept] = list[--last];
        }
        list.RemoveRange(kept, list.Count - kept);
    }
}
