namespace Framework;

/// <summary>Returns changed copies of arrays; the originals stay as they are.</summary>
public static class ArrayHelper
{
    public static T[] AppendToArray<T>(T[] array, T item) => [.. array, item];
    public static T[] PrependToArray<T>(T[] array, T item) => [item, .. array];
    public static T[] ConcatArrays<T>(T[] array1, T[] array2) => [.. array1, .. array2];
    public static T[] RemoveAt<T>(T[] array, int index) => [.. array[..index], .. array[(index + 1)..]];
}
