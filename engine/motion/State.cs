namespace Engine;

/// <summary>One state of an <see cref="Animator"/>: what it plays and where it leads to. The first open exit is taken.</summary>
public sealed class State(string name, Clip clip)
{
    internal enum ExitKind { Equal, Unequal, Trigger, End }

    internal sealed class Exit(string to, ExitKind kind, string? parameter = null, float value = 0)
    {
        public string To => to;
        public ExitKind Kind => kind;
        public string? Parameter => parameter;
        public float Value => value;

        /// <summary>Known once the animator has checked its states.</summary>
        public State? Target { get; set; }
        public AnimatorValue? Reads { get; set; }
    }

    internal List<Exit> Exits { get; } = [];
    internal string? SpeedParameter { get; private set; }
    internal AnimatorValue? Speed { get; set; }
    internal Action? Entered { get; private set; }
    internal Action? Left { get; private set; }

    public string Name => name;
    public Clip Clip => clip;

    /// <summary>Leads on while a bool is on.</summary>
    public State While(string flag, string to) => Add(new Exit(to, ExitKind.Unequal, flag));

    /// <summary>Leads on while a bool is off.</summary>
    public State Unless(string flag, string to) => Add(new Exit(to, ExitKind.Equal, flag));

    /// <summary>Leads on while a number has that value.</summary>
    public State When(string number, int value, string to) => Add(new Exit(to, ExitKind.Equal, number, value));

    /// <summary>Leads on when the trigger is pulled, and uses it up.</summary>
    public State On(string trigger, string to) => Add(new Exit(to, ExitKind.Trigger, trigger));

    /// <summary>Leads on when the clip has ended.</summary>
    public State After(string to) => Add(new Exit(to, ExitKind.End));

    /// <summary>Plays the clip as fast as a number says.</summary>
    public State AtSpeedOf(string number) { SpeedParameter = number; return this; }

    public State OnEnter(Action action) { Entered += action; return this; }
    public State OnLeave(Action action) { Left += action; return this; }

    State Add(Exit exit)
    {
        Exits.Add(exit);
        return this;
    }
}
