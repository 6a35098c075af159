namespace Framework;

/// <summary>A value that can be switched off, and is kept while it is.</summary>
public sealed class ToggleableField<T>(T field, bool isToggled = true)
{
    public ToggleableField() : this(default!) { }

    public bool IsToggled { get; set; } = isToggled;
    public T Field { get; set; } = field;

    /// <summary>The value, also while it is off.</summary>
    public static implicit operator T(ToggleableField<T> toggleable) => toggleable.Field;
}

public static class ToggleableFieldExtensions
{
    public static IEnumerable<T> ToValueList<T>(this IEnumerable<ToggleableField<T>> list) => list.Select(static item => item.Field);

    /// <param name="toggled">False gives those that are off.</param>
    public static IEnumerable<T> ToValueListFiltered<T>(this IEnumerable<ToggleableField<T>> list, bool toggled = true) =>
        list.Where(item => item.IsToggled == toggled).ToValueList();

    /// <summary>All are on.</summary>
    public static IEnumerable<ToggleableField<T>>? ToToggleableList<T>(this IEnumerable<T>? list) =>
        list?.Select(static item => new ToggleableField<T>(item));
}
