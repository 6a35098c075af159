using System.Runtime.ExceptionServices;

namespace Framework;

/// <summary>This part of the class handles exceptions in the code of windows.</summary>
public sealed partial class WindowManager
{
    static readonly PerRun<Signal<Exception>> Error = new(() => new());
    static readonly PerRun<bool> Rethrows = new();

    /// <summary>
    /// Dispatched when a window throws an exception while it opens, closes or changes its state. The exception is logged as well.
    /// </summary>
    public static Signal<Exception> OnWindowError => Error.Value;

    /// <summary>
    /// Whether <c>OpenWindow</c> rethrows an exception that prevents a window from opening, instead of returning null. Does not apply if
    /// the window cannot even be created: <c>OpenWindow</c> then always returns null.
    /// </summary>
    public static bool RethrowErrorInWindows
    {
        get => Rethrows.Value;
        set => Rethrows.Value = value;
    }

    /// <returns>The exception that <paramref name="hook"/> has thrown, or null.</returns>
    internal static Exception? InvokeHook(Action hook, string operation) => InvokeHook(hook, 0, static (hook, _) => hook(), operation);

    /// <inheritdoc cref="InvokeHook(Action, string)"/>
    internal static Exception? InvokeHook<T>(Action<T> hook, T argument, string operation) =>
        InvokeHook(hook, argument, static (hook, argument) => hook(argument), operation);

    static Exception? InvokeHook<T, TArgument>(T hook, TArgument argument, Action<T, TArgument> call, string operation) where T : class
    {
        Exception? error = null;
        SafeCall.Invoke(hook, argument, call, operation, e => error = e);
        if (error != null) OnWindowError.Dispatch(error);
        return error;
    }

    /// <summary>Removes a window that could not be opened.</summary>
    WindowDetail? RemoveFailedWindow(WindowDetail detail, Exception error)
    {
        _openedWindows.Remove(detail);
        Discard(detail);
        UpdateFocus();
        UpdateOcclusion();
        bool wasAnnounced = detail.State is WindowState.Opening or WindowState.Opened;
        if (wasAnnounced && _openedWindows.Count == 0) OnWindowEventSignal.Dispatch(WindowEventType.AllClosed, null);
        if (RethrowErrorInWindows) ExceptionDispatchInfo.Throw(error);
        return null;
    }
}
