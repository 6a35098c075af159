using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A static variable that has a separate value in each run of the game.</summary>
/// <param name="first">Creates the initial <see cref="Value"/> in each run of the game; null for the type's default value.</param>
public sealed class PerRun<T>(Func<T>? first = null)
{
    sealed class Box
    {
        public T Value = default!;
    }

    readonly int _index = PerRunIndices.Next();

    public ref T Value
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            object?[] values = Run.Current.Statics;
            return ref (uint)_index < (uint)values.Length && values[_index] is { } box ? ref Unsafe.As<Box>(box).Value : ref Make();
        }
    }

    ref T Make()
    {
        var run = Run.Current;
        lock (run) // one lock for all variables: with a lock for each, two threads could wait for each other
        {
            if (_index < run.Statics.Length && run.Statics[_index] is Box made) return ref made.Value;
            // While the initial value is being created, the variable has the default value. Creating it again would cause an endless
            // recursion.
            if (run.StaticsBegun.TryGetValue(_index, out object? begun)) return ref ((Box)begun).Value;
            var box = new Box();
            run.StaticsBegun.Add(_index, box);
            try
            {
                if (first != null) box.Value = first();
            }
            finally
            {
                run.StaticsBegun.Remove(_index);
            }
            if (_index >= run.Statics.Length) Array.Resize(ref run.Statics, Math.Max(_index + 1, run.Statics.Length * 2));
            Volatile.Write(ref run.Statics[_index], box); // only now that the value is complete, since other threads read it without the lock
            return ref box.Value;
        }
    }
}

static class PerRunIndices
{
    static int _last = -1;

    public static int Next() => Interlocked.Increment(ref _last);
}
