/*
 * Forwards generic arithmetic to a bundle that Operator<T> looks up once per number type and
 * keeps, so a type without a bundle compiles but fails at run time.
 */
namespace Framework;

/// <summary>Arithmetic for generic code. The <see cref="IOperatorBundle{T}"/> of the number type does the calculations.</summary>
public static class Operator
{
    public static T Zero<T>() where T : IComparable<T> => Operator<T>.OperatorBundle.Zero;
    public static T One<T>() where T : IComparable<T> => Operator<T>.OperatorBundle.One;
    public static T Add<T>(T a, T b) where T : IComparable<T> => Operator<T>.OperatorBundle.Add(a, b);
    public static T Subtract<T>(T a, T b) where T : IComparable<T> => Operator<T>.OperatorBundle.Subtract(a, b);
    public static T Multiply<T>(T a, T b) where T : IComparable<T> => Operator<T>.OperatorBundle.Multiply(a, b);
    /// <summary>
    /// The bundle's type decides the result: with IntOperatorBundle, 7 / 2 gives 3 and a zero
    /// divisor throws, while FloatOperatorBundle gives 3.5 and infinity or NaN.
    /// </summary>
    public static T Divide<T>(T a, T b) where T : IComparable<T> => Operator<T>.OperatorBundle.Divide(a, b);
    public static bool Equals<T>(T a, T b) where T : IComparable<T> => Operator<T>.OperatorBundle.Equals(a, b);
    public static int CompareTo<T>(T a, T b) where T : IComparable<T> => Operator<T>.OperatorBundle.CompareTo(a, b);
}

public static class Operator<T> where T : IComparable<T>
{
    /// <summary>
    /// Runs once per T. A failed lookup reaches the caller as a TypeInitializationException around
    /// this one, and later uses of that T fail without a new lookup.
    /// </summary>
    public static IOperatorBundle<T> OperatorBundle { get; } = GenericTypeUtils.TryGetGenericMethodBundle<IOperatorBundle<T>>(out var bundle)
        ? bundle
        : throw new NotSupportedException($"No arithmetic for {typeof(T).Name}.");
}
