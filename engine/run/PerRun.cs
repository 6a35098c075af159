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
        var box = new Box();
        lock (run) // a worker may come at the same time, and a list that grows twice at once forgets
        {
            if (_place >= run.Statics.Length) Array.Resize(ref run.Statics, Math.Max(_place + 1, run.Statics.Length * 2));
            if (run.Statics[_place] is Box made) return ref made.Value;
            run.Statics[_place] = box; // first, so that a circle of first values sees the default and ends
        }
        if (first != null) box.Value = first();
        return ref box.Value;
    }
}

static class PerRunPlaces
{
    static int _next = -1;

    public static int Take() => Interlocked.Increment(ref _next);
}
