namespace Engine;

/// <summary>
/// Plays clips, controlled by state machines that must be added before the object is in a scene. The first state is entered when the
/// animator is enabled. In each frame, the clips change the object after all tweens. Disabling the object resets states and parameters;
/// disabling only the animator does not.
/// </summary>
public sealed class Animator(params Parameter[] parameters) : Component
{
    readonly AnimatorValue[] _values = Array.ConvertAll(parameters, static parameter => new AnimatorValue(parameter));
    readonly List<AnimatorLayer> _layers = [];

    /// <summary>Whether the animator was disabled since the last call of <see cref="Advance"/> began.</summary>
    internal bool IsStopped { get; private set; }

    public float Speed { get; set; } = 1;

    /// <summary>The name of the first layer's current state, or null if there is none.</summary>
    public string? StateName => _layers.Count > 0 ? _layers[0].Now?.Name : null;

    /// <summary>The length of the clip that the first layer plays, in seconds.</summary>
    public float StateLength => _layers.Count > 0 ? _layers[0].Now?.Clip.Length ?? 0 : 0;

    /// <summary>How much of its clip the first layer has played, from 0 to 1.</summary>
    public float StateShare => StateLength > 0 ? _layers[0].Time / StateLength : 0;

    /// <summary>The length of the clip with which the first layer begins, in seconds.</summary>
    public float FirstClipLength => _layers.Count > 0 ? _layers[0].First.Clip.Length : 0;

    /// <summary>Returns a number that can be used instead of the parameter's name. It is the same in every run of the game.</summary>
    public static int Id(string parameter)
    {
        uint hash = 2166136261;
        foreach (char letter in parameter) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// <summary>
    /// Adds a layer, which plays one state at a time and begins with the first. All layers share the animator's parameters.
    /// </summary>
    public Animator With(params State[] states)
    {
        _layers.Add(new AnimatorLayer(this, states, _layers.Count));
        return this;
    }

    public bool Has(string parameter) => Has(Id(parameter));
    public bool Has(int parameter) => FindOrNull(parameter) != null;

    public void Set(string parameter, bool on) => Find(parameter).Set(on ? 1 : 0);
    public void Set(int parameter, bool on) => Find(parameter).Set(on ? 1 : 0);
    public void Set(string parameter, float number) => Find(parameter).Set(number);

    /// <summary>Sets a trigger. It stays set until it causes a change of state or is cleared, or until the object is disabled.</summary>
    public void Trigger(string parameter) => Find(parameter).Set(1);
    public void Trigger(int parameter) => Find(parameter).Set(1);

    public void ClearTrigger(string trigger) => Find(trigger).Set(0);
    public void ClearTrigger(int trigger) => Find(trigger).Set(0);

    public bool Is(string parameter) => Find(parameter).Now != 0;
    public float Value(string parameter) => Find(parameter).Now;

    /// <summary>Enters a state and shows it at once.</summary>
    /// <param name="state">The name of the state, which can be in any layer.</param>
    /// <param name="at">The position in the state's clip, from 0 to 1.</param>
    public void Play(string state, float at = 0)
    {
        foreach (var layer in _layers)
        {
            if (layer.Find(state) is not { } found) continue;
            layer.Enter(found, at * found.Clip.Length);
            found.Clip.Pose(at * found.Clip.Length);
            return;
        }
        throw new ArgumentException($"There is no state \"{state}\".", nameof(state));
    }

    /// <summary>
    /// Plays the clips for this many seconds, multiplied by the <see cref="Speed"/>. Also calls the callbacks that are due.
    /// </summary>
    public void Advance(float seconds)
    {
        IsStopped = false;
        for (int i = 0; i < _layers.Count && !IsStopped; i++) _layers[i].Advance(seconds * Speed);
        foreach (var value in _values) value.ResetUsedTrigger();
    }

    internal AnimatorValue Find(string parameter) => FindOrNull(Id(parameter)) ?? throw Unknown(parameter);

    AnimatorValue Find(int parameter) => FindOrNull(parameter) ?? throw Unknown(parameter);

    AnimatorValue? FindOrNull(int parameter)
    {
        foreach (var value in _values)
            if (value.Id == parameter) return value;
        return null;
    }

    ArgumentException Unknown(object parameter) =>
        new($"There is no parameter {parameter}, only: {string.Join(", ", _values.Select(static value => value.Name))}.");

    protected internal override void OnCreated()
    {
        foreach (var layer in _layers) layer.Check();
    }

    protected internal override void OnEnabled()
    {
        foreach (var layer in _layers)
            if (layer.Now is null) layer.Enter(layer.First);
    }

    internal override void OnAnimate() => Advance(Run.Clock.Delta);

    protected internal override void OnDisabled() => IsStopped = true;

    internal override void OnObjectDisabled()
    {
        foreach (var layer in _layers) layer.Forget();
        foreach (var value in _values) value.Forget();
    }
}
