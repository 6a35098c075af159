using System.Collections;

namespace Engine;

/// <summary>An operation that is stepped once a frame until it ends. Can be yielded by another one.</summary>
public sealed class Routine
{
    internal Routine(Component owner, IEnumerator steps) => (Owner, Steps) = (owner, steps);

    internal Component Owner { get; }
    internal IEnumerator? Steps { get; set; }
    internal Stack<IEnumerator>? Outer { get; set; }
    internal object? Waiting { get; set; }
    internal bool IsStopped { get; private set; }

    public bool IsDone => Steps is null;

    public void Stop()
    {
        IsStopped = true;
        Steps = null;
        Outer = null;
    }
}
