using System.Numerics;

namespace Framework;

/// <summary>The arithmetic operations of the number type <typeparamref name="T"/>, for generic code.</summary>
public interface IOperatorBundle<T> where T : IComparable<T>
{
    T Zero { get; }
    T One { get; }
    T Add(T a, T b);
    T Subtract(T a, T b);
    T Multiply(T a, T b);
    T Divide(T a, T b);
    bool Equals(T a, T b);
    int CompareTo(T a, T b);
}

public abstract class AOperatorBundle<T> : IOperatorBundle<T> where T : INumber<T>
{
    public T Zero => T.Zero;
    public T One => T.One;
    public T Add(T a, T b) => a + b;
    public T Subtract(T a, T b) => a - b;
    public T Multiply(T a, T b) => a * b;
    public T Divide(T a, T b) => a / b;

    /// <summary>Whether two numbers are exactly equal. Infinity does not equal itself here.</summary>
    public bool Equals(T a, T b) => T.IsZero(a - b);
    public int CompareTo(T a, T b) => a.CompareTo(b);
}

public sealed class IntOperatorBundle : AOperatorBundle<int>;

public sealed class FloatOperatorBundle : AOperatorBundle<float>;

public sealed class DoubleOperatorBundle : AOperatorBundle<double>;
