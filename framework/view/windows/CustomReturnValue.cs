/*
 * Typed subclasses hold a result set at initialization, which callers read untyped through the
 * base class.
 */
namespace Framework;

/// <summary>A window's result that designers define as an asset.</summary>
public abstract class ACustomReturnValue : DataAsset
{
    public abstract object? GetValue();
}

public abstract class ACustomReturnValue<T> : ACustomReturnValue
{
    public T? Value { get; init; }

    /// <summary>
    /// If unset, this gives a boxed false or 0 for bool and int, since T? is not Nullable here, but
    /// null for string.
    /// </summary>
    public override object? GetValue() => Value;
}

public sealed class BoolReturnValue : ACustomReturnValue<bool>;

public sealed class IntReturnValue : ACustomReturnValue<int>;

public sealed class StringReturnValue : ACustomReturnValue<string>;
