/*
 * Compares the value with each candidate in order; without candidates, the result is false.
 */
namespace Framework;

public static class EnumHelper
{
    public static bool IsOneOf<T>(T value, params ReadOnlySpan<T> comparisons)
    {
        foreach (var other in comparisons)
            if (EqualityComparer<T>.Default.Equals(value, other)) return true;
        return false;
    }
}
