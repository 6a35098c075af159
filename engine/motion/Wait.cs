namespace Engine;

/// <summary>
/// A routine yields an object of this class to wait. It can also yield null to wait for one frame, or an enumerator or another routine to
/// wait for its end.
/// </summary>
public abstract class Wait
{
    /// <summary>Whether the routine has to wait longer. Checked when the routine yields this object, and then once a frame.</summary>
    public abstract bool KeepWaiting { get; }

    /// <summary>
    /// A routine that yields this object continues at the end of the frame, after everything else. If it yields the object again, it
    /// continues at the end of the next frame.
    /// </summary>
    public static readonly object EndOfFrame = new();

    /// <summary>Waits for this many seconds of game time, but at least for one frame.</summary>
    public static Wait Seconds(double seconds) => new TimeWait(seconds, real: false);

    /// <summary>Waits for this many seconds of real time, which also pass while the game time stands still.</summary>
    public static Wait RealSeconds(double seconds) => new TimeWait(seconds, real: true);

    public static Wait Until(Func<bool> test) => new TestWait(test, until: true);

    public static Wait While(Func<bool> test) => new TestWait(test, until: false);

    sealed class TimeWait(double seconds, bool real) : Wait
    {
        readonly double _due = (real ? Run.Clock.RealNow : Run.Clock.Now) + seconds;
        bool _asked;

        public override bool KeepWaiting
        {
            get
            {
                if (!_asked) return _asked = true;
                return real ? Run.Clock.RealNow < _due : Run.Clock.Delta == 0 || Run.Clock.Now < _due;
            }
        }
    }

    sealed class TestWait(Func<bool> test, bool until) : Wait
    {
        public override bool KeepWaiting => test() != until;
    }
}
