using System.Collections;

namespace Engine;

/// <summary>An operation that is spread over several frames. Another routine can yield it to wait for its end.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator steps, int frame) => (Owner, Steps, StartFrame) = (owner, steps, frame);

    internal Component Owner { get; }

    internal int StartFrame { get; }
    internal IEnumerator? Steps { get; set; }
    internal Stack<IEnumerator>? Outer { get; set; }
    internal object? Waiting { get; set; }
    internal bool IsStepping { get; set; }
    internal bool IsStopped { get; private set; }

    /// <summary>
    /// Whether the routine has steps left and its owner is not destroyed. The owner must be checked, because its routines are only stopped
    /// later.
    /// </summary>
    internal bool CanGoOn => Steps is not null && !Owner.IsDestroyed;

    public bool IsDone => Steps is null;

    /// <summary>Whether the routine was ended by an exception.</summary>
    public bool HasFailed { get; internal set; }

    public void Stop()
    {
        IsStopped = true;
        if (!IsStepping) CleanUp(); // a routine that stops itself is cleaned up after its current step
    }

    /// <summary>Ends the routine and runs its open finally blocks, the inner ones first.</summary>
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
