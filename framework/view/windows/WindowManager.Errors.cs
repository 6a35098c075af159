using System.Runtime.ExceptionServices;

namespace Framework;

/// <summary>What becomes of errors in the code of windows.</summary>
public sealed partial class WindowManager
{
    static readonly PerRun<Signal<Exception>> Error = new(() => new());
    static readonly PerRun<bool> Rethrows = new();

    /// <summary>Whatever the hooks of windows throw; it is logged as well.</summary>
    public static Signal<Exception> OnWindowError => Error.Value;

    /// <summary>Whoever opens a window gets the error that has kept it from opening.</summary>
    public static bool RethrowErrorInWindows
    {
        get => Rethrows.Value;
        set => Rethrows.Value = value;
    }

    /// <returns>What the hook threw, or none.</returns>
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

    /// <summary>Takes back a window whose opening has failed.</summary>
    WindowDetail? Abandon(WindowDetail detail, Exception error)
    {
        _openedWindows.Remove(detail);
        Discard(detail);
        UpdateFocus();
        UpdateOcclusion();
        bool wasTold = detail.State is WindowState.Opening or WindowState.Opened;
        if (wasTold && _openedWindows.Count == 0) OnWindowEventSignal.Dispatch(WindowEventType.AllClosed, null);
        if (RethrowErrorInWindows) ExceptionDispatchInfo.Throw(error);
        return null;
    }
}
