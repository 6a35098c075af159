namespace Framework;

/// <summary>For calls into foreign handlers: one that fails is logged with its name, and the others still get theirs.</summary>
public static class SafeCall
{
    /// <returns>False if it threw.</returns>
    public static bool Invoke(Action handler, string operation) => Invoke(handler, 0, static (handler, _) => handler(), operation);

    public static bool Invoke<T>(Action<T> handler, T argument, string operation) =>
        Invoke(handler, argument, static (handler, argument) => handler(argument), operation);

    /// <summary>With a static <paramref name="call"/> this allocates nothing.</summary>
    /// <param name="failed">Hears what it threw, after the log.</param>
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

    /// <summary>For callers who report the error in words of their own.</summary>
    /// <returns>What the work threw, or none.</returns>
    public static Exception? Catch(Action work)
    {
        try
        {
            work();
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
