/*
 * Gives signals of zero to four arguments a typed Dispatch. Each packs its arguments into one
 * value and passes it to the inherited Dispatch, with one lambda that unpacks it to call a
 * listener and another that lists the arguments.
 */
namespace Framework;

/// <inheritdoc cref="BaseSignal{TListener}"/>
public sealed class Signal : BaseSignal<Action>
{
    /// <summary>
    /// The 0 only fills the argument slot; both lambdas ignore it.
    /// </summary>
    public void Dispatch() => Dispatch(0, static (listener, _) => listener(), static _ => []);
}

/// <inheritdoc cref="BaseSignal{TListener}"/>
public sealed class Signal<T> : BaseSignal<Action<T>>
{
    public void Dispatch(T a) => Dispatch(a, static (listener, a) => listener(a), static a => [a]);
}

/// <inheritdoc cref="BaseSignal{TListener}"/>
public sealed class Signal<T, U> : BaseSignal<Action<T, U>>
{
    /// <summary>
    /// The tuple carries both arguments, so the static lambdas need not capture anything.
    /// </summary>
    public void Dispatch(T a, U b) => Dispatch((a, b), static (listener, x) => listener(x.a, x.b), static x => [x.a, x.b]);
}

/// <inheritdoc cref="BaseSignal{TListener}"/>
public sealed class Signal<T, U, V> : BaseSignal<Action<T, U, V>>
{
    public void Dispatch(T a, U b, V c) =>
        Dispatch((a, b, c), static (listener, x) => listener(x.a, x.b, x.c), static x => [x.a, x.b, x.c]);
}

/// <inheritdoc cref="BaseSignal{TListener}"/>
public sealed class Signal<T, U, V, W> : BaseSignal<Action<T, U, V, W>>
{
    public void Dispatch(T a, U b, V c, W d) =>
        Dispatch((a, b, c, d), static (listener, x) => listener(x.a, x.b, x.c, x.d), static x => [x.a, x.b, x.c, x.d]);
}
