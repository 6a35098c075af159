namespace Engine;

/// <summary>
/// A state of an <see cref="Animator"/>, with its clip and the exits to other states. If several exits are open, the first one is taken.
/// </summary>
public sealed class State(string name, Clip clip)
{
    internal enum ExitKind { Equal, Unequal, Trigger, End }

    internal sealed class Exit(string to, ExitKind kind, string? parameter = null, float value = 0)
    {
        public string To => to;
        public ExitKind Kind => kind;
        public string? Parameter => parameter;
        public float Value => value;

        /// <summary>
        /// The state that follows if the animator takes this exit from the current state. Null until <see cref="AnimatorLayer.Check"/> has
        /// found the state by its name.
        /// </summary>
        public State? Target { get; set; }
        public AnimatorValue? ParameterValue { get; set; }
    }

    internal List<Exit> Exits { get; } = [];
    internal string? SpeedParameter { get; private set; }
    internal AnimatorValue? Speed { get; set; }
    internal Action? Entered { get; private set; }
    internal Action? Left { get; private set; }

    public string Name => name;
    public Clip Clip => clip;

    /// <summary>Adds an exit that leads to another state while a bool parameter is true.</summary>
    public State While(string flag, string to) => Add(new Exit(to, ExitKind.Unequal, flag));

    /// <summary>Adds an exit that leads to another state while a bool parameter is false.</summary>
    public State Unless(string flag, string to) => Add(new Exit(to, ExitKind.Equal, flag));

    /// <summary>Adds an exit that leads to another state while a number parameter has this value.</summary>
    public State When(string number, int value, string to) => Add(new Exit(to, ExitKind.Equal, number, value));

    /// <summary>
    /// Adds an exit that leads to another state, or restarts this one, when a trigger is set. The exit uses up the trigger.
    /// </summary>
    public State On(string trigger, string to) => Add(new Exit(to, ExitKind.Trigger, trigger));

    /// <summary>Adds an exit that leads to another state when the clip has ended.</summary>
    public State After(string to) => Add(new Exit(to, ExitKind.End));

    /// <summary>Takes the speed of the clip from a number parameter, where 1 is normal.</summary>
    public State AtSpeedOf(string number) { SpeedParameter = number; return this; }

    public State OnEnter(Action action) { Entered += action; return this; }
    public State OnLeave(Action action) { Left += action; return this; }

    State Add(Exit exit)
    {
        Exits.Add(exit);
        return this;
    }
}
