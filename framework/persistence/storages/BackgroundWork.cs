namespace Framework;

/// <summary>Runs work on another thread, and then a callback on the main thread: in a later frame, or in <see cref="Finish"/>.</summary>
sealed class BackgroundWork
{
    readonly Task _task;
    Action<Exception?>? _onEnded;

    /// <param name="onEnded">Called on the main thread when the work has ended. The argument is the exception that the work has thrown, or
    /// null.</param>
    public BackgroundWork(Action work, Action<Exception?> onEnded)
    {
        _onEnded = onEnded;
        _task = Run.Work(() =>
        {
            try
            {
                work();
            }
            finally
            {
                Run.Post(Finish);
            }
        });
    }

    /// <summary>
    /// Blocks until the work on the other thread has ended, and then calls the constructor's callback. Does nothing if the callback was
    /// already called.
    /// </summary>
    public void Finish()
    {
        if (_onEnded is not { } onEnded) return;
        _onEnded = null;
        _task.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing).GetAwaiter().GetResult();
        onEnded(_task.Exception?.InnerException);
    }
}
