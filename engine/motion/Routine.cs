using System.Collections;

namespace Engine;

/// <summary>An operation that is stepped once a frame until it ends. Can be yielded by another one.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator steps, int frame) => (Owner, Steps, BegunIn) = (owner, steps, frame);

    internal Component Owner { get; }

    /// <summary>The number of that frame.</summary>
    internal int BegunIn { get; }
    internal IEnumerator? Steps { get; set; }
    internal Stack<IEnumerator>? Outer { get; set; }
    internal object? Waiting { get; set; }
    internal bool IsStepping { get; set; }
    internal bool IsStopped { get; private set; }

    /// <summary>Not once its owner reads as none, though that ends later in the frame.</summary>
    internal bool CanGoOn => Steps is not null && !Owner.IsDestroyed;

    public bool IsDone => Steps is null;

    /// <summary>An exception has ended it.</summary>
    public bool HasFailed { get; internal set; }

    public void Stop()
    {
        IsStopped = true;
        if (!IsStepping) CleanUp(); // one that stops itself is cleaned up when its step is over
    }

    /// <summary>What the steps have in their finally blocks still runs, the inner ones first.</summary>
    internal void CleanUp()
    {
        while (Steps is { } steps)
        {
            Steps = Outer is { Count: > 0 } ? Outer.Pop() : null;
            try
            {
                (steps as IDisposable)?.Dispose();
            }
            catch (Exception e)
            {
                Run.Current.Report(e, Owner, "end of a routine");
            }
        }
    }
}
