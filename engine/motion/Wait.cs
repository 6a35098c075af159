namespace Engine;

/// <summary>What a routine may yield. A plain null waits one frame; an enumerator or another routine runs to its end.</summary>
public abstract class Wait
{
    /// <summary>Asked at the yield itself and then once a frame.</summary>
    public abstract bool KeepWaiting { get; }

    /// <summary>Goes on when all else of the frame is done; once a frame.</summary>
    public static readonly object EndOfFrame = new();

    /// <summary>Game time. At least one frame.</summary>
    public static Wait Seconds(double seconds) => new TimeWait(seconds, real: false);

    /// <summary>Goes on while game time stands still.</summary>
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
