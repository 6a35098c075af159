using Engine;

namespace Framework.Core;

/// <summary>For calls into foreign handlers: one that fails is logged, and the others still get theirs.</summary>
public static class Guard
{
    /// <returns>False if it threw.</returns>
    public static bool Call(Action handler, string occasion)
    {
        try
        {
            handler();
            return true;
        }
        catch (Exception e)
        {
            Report(e, handler, occasion);
            return false;
        }
    }

    /// <summary>For loops that catch around the whole walk and go on behind the culprit.</summary>
    public static void Report(Exception e, Delegate? handler, string occasion)
    {
        string name = handler is null ? "" : $" in {handler.Method.DeclaringType?.Name}.{handler.Method.Name}";
        Run.Current.Report(e, handler?.Target as Component, occasion + name);
    }
}
