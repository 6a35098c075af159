namespace Framework;

/// <summary>Work on another thread. What follows from it happens on the main thread, in a later frame.</summary>
sealed class BackgroundWork
{
    readonly Task _task;
    Action<Exception?>? _then;

    /// <param name="then">Gets what the work threw, or none.</param>
    public BackgroundWork(Action work, Action<Exception?> then)
    {
        _then = then;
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

    /// <summary>Waits for the work if it has to, then does what follows, unless that was done.</summary>
    public void Finish()
    {
        if (_then is not { } then) return;
        _then = null;
        _task.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing).GetAwaiter().GetResult();
        then(_task.Exception?.InnerException);
    }
}
