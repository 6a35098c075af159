/*
 * Gives arithmetic operators to observables that store their number and to those that reach it
 * through a getter and a setter. Each operator reads Value, calculates, and assigns the result to
 * Value, whose setter handles the notification. The left operand itself changes, so a + 5 modifies
 * a even if the result is not used.
 */
using System.Numerics;

namespace Framework;

/// <summary>An observable number. Its operators change the number itself and return the same object.</summary>
public abstract class ObservableNumber<TSelf, T>(T value, ValueChanged<T>? onValueChange) : Observable<T>(value, onValueChange)
    where TSelf : ObservableNumber<TSelf, T> where T : INumber<T>
{
    public void operator ++() => Value++;
    public void operator --() => Value--;
    /// <summary>
    /// With 10 stored, adding 5 stores 15 and calls the listeners with 15 and 10. Adding 0 calls no
    /// listener.
    /// </summary>
    public static TSelf operator +(ObservableNumber<TSelf, T> number, T other) => number.Set(number.Value + other);
    public static TSelf operator -(ObservableNumber<TSelf, T> number, T other) => number.Set(number.Value - other);
    public static TSelf operator *(ObservableNumber<TSelf, T> number, T other) => number.Set(number.Value * other);
    public static TSelf operator /(ObservableNumber<TSelf, T> number, T other) => number.Set(number.Value / other);

    TSelf Set(T value)
    {
        Value = value;
        // Throws if this object is not a TSelf, but only after the value has changed.
        return (TSelf)this;
    }
}

/// <inheritdoc cref="ObservableNumber{TSelf, T}"/>
public abstract class ObservableNumberProperty<TSelf, T>(Func<T>? getter, Action<T>? setter) : ObservableProperty<T>(getter, setter)
    where TSelf : ObservableNumberProperty<TSelf, T> where T : INumber<T>
{
    public void operator ++() => Value++;
    public void operator --() => Value--;
    /// <summary>
    /// Adding 0 still calls the setter and the listeners. A missing getter or setter throws an
    /// InvalidOperationException.
    /// </summary>
    public static TSelf operator +(ObservableNumberProperty<TSelf, T> number, T other) => number.Set(number.Value + other);
    public static TSelf operator -(ObservableNumberProperty<TSelf, T> number, T other) => number.Set(number.Value - other);
    public static TSelf operator *(ObservableNumberProperty<TSelf, T> number, T other) => number.Set(number.Value * other);
    public static TSelf operator /(ObservableNumberProperty<TSelf, T> number, T other) => number.Set(number.Value / other);

    TSelf Set(T value)
    {
        Value = value;
        return (TSelf)this;
    }
}
