namespace Framework;

/// <summary>Calls a handler and catches its exceptions, so that the caller can continue.</summary>
public static class SafeCall
{
    /// <returns>False if the handler threw an exception, which is then logged.</returns>
    public static bool Invoke(Action handler, string operation) => Invoke(handler, 0, static (handler, _) => handler(), operation);

    public static bool Invoke<T>(Action<T> handler, T argument, string operation) =>
        Invoke(handler, argument, static (handler, argument) => handler(argument), operation);

    /// <summary>Calls a handler with an argument. Allocates no memory if <paramref name="call"/> is static.</summary>
    /// <param name="failed">Called after an exception of the handler was logged.</param>
    public static bool Invoke<T, TArgument>(
        T handler, TArgument argument, Action<T, TArgument> call, string operation, Action<Exception>? failed = null) where T : class
    {
        try
        {
            call(handler, argument);
            return true;
        }
        catch (Exception e)
        {
            Report(e, handler, operation);
            failed?.Invoke(e);
            return false;
        }
    }

    /// <summary>Runs an action. Returns its exception instead of logging it, so that the caller can log a message of its own.</summary>
    /// <returns>The exception, or null if the action succeeded.</returns>
    public static Exception? Catch(Action action)
    {
        try
        {
            action();
            return null;
        }
        catch (Exception e)
        {
            return e;
        }
    }

    static void Report(Exception e, object handler, string operation)
    {
        var owner = handler is Delegate { Target: var target } ? target : handler;
        string name = handler is Delegate { Method: var method } ? $"{method.DeclaringType?.Name}.{method.Name}" : handler.GetType().Name;
        Run.Current.Report(e, owner as Component, $"{operation} in {name}");
    }
}
