using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A static variable that every run of the game has for itself.</summary>
/// <param name="first">Makes the first value, when it is first read.</param>
public sealed class PerRun<T>(Func<T>? first = null)
{
    sealed class Box
    {
        public T Value = default!;
    }

    readonly int _place = PerRunPlaces.Take();

    public ref T Value
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            object?[] values = Run.Current.Statics;
            return ref (uint)_place < (uint)values.Length && values[_place] is { } box ? ref Unsafe.As<Box>(box).Value : ref Make();
        }
    }

    ref T Make()
    {
        var run = Run.Current;
        lock (run) // one for all values: with one each, two threads could wait for each other
        {
            if (_place < run.Statics.Length && run.Statics[_place] is Box made) return ref made.Value;
            if (run.StaticsBegun.TryGetValue(_place, out object? begun)) return ref ((Box)begun).Value; // a circle sees the default and ends
            var box = new Box();
            run.StaticsBegun.Add(_place, box);
            try
            {
                if (first != null) box.Value = first();
            }
            finally
            {
                run.StaticsBegun.Remove(_place);
            }
            if (_place >= run.Statics.Length) Array.Resize(ref run.Statics, Math.Max(_place + 1, run.Statics.Length * 2));
            Volatile.Write(ref run.Statics[_place], box); // not before it is whole: other threads read it without the lock
            return ref box.Value;
        }
    }
}

static class PerRunPlaces
{
    static int _next = -1;

    public static int Take() => Interlocked.Increment(ref _next);
}
