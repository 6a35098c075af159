namespace Framework;

/// <summary>Random picks from the shared system generator, or from the one that is given.</summary>
public static partial class MathHelper
{
    /// <summary>From the first number on, below the second.</summary>
    public static long RandomRange(long min, long max) => RandomHelper.RandomRange(min, max);

    /// <returns>An index that comes as often as its weight says; -1 when there is none.</returns>
    public static int RandomWeighted(float[]? weights, Random? customRng = null) => RandomHelper.RandomWeighted(weights, Source(customRng));

    /// <returns>Nothing from an empty list.</returns>
    public static T? RandomItem<T>(IReadOnlyList<T>? items, Random? customRng = null) => RandomHelper.RandomItem(items, Source(customRng));

    static SystemRandom Source(Random? customRng) => new(customRng ?? RandomHelper.SystemRng);

    /// <summary>Keeps what passes the filter, in whatever order. Each element is asked once.</summary>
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
