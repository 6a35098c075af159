namespace Framework;

/// <summary>A value that can be switched on and off. The value is also kept while it is switched off.</summary>
public sealed class ToggleableField<T>(T field, bool isToggled = true)
{
    public ToggleableField() : this(default!) { }

    public bool IsToggled { get; set; } = isToggled;
    public T Field { get; set; } = field;

    /// <summary>Returns the value, even if it is switched off.</summary>
    public static implicit operator T(ToggleableField<T> toggleable) => toggleable.Field;
}

public static class ToggleableFieldExtensions
{
    public static IEnumerable<T> ToValueList<T>(this IEnumerable<ToggleableField<T>> list) => list.Select(static item => item.Field);

    /// <param name="toggled">True to return the values that are switched on, false to return those that are switched off.</param>
    public static IEnumerable<T> ToValueListFiltered<T>(this IEnumerable<ToggleableField<T>> list, bool toggled = true) =>
        list.Where(item => item.IsToggled == toggled).ToValueList();

    /// <summary>Wraps each value in a field that is switched on.</summary>
    public static IEnumerable<ToggleableField<T>>? ToToggleableList<T>(this IEnumerable<T>? list) =>
        list?.Select(static item => new ToggleableField<T>(item));
}
