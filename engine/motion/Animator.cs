namespace Engine;

/// <summary>
/// State machines whose states play clips. Give it its states before it comes alive. It then stands in its first state at once, but
/// poses only after the frame's tweens: switched off before that, it leaves its object as it was built.
/// Switching off its object makes it forget state and parameters; switched off itself it keeps both.
/// </summary>
public sealed class Animator(params Parameter[] parameters) : Component
{
    readonly AnimatorValue[] _values = Array.ConvertAll(parameters, static parameter => new AnimatorValue(parameter));
    readonly List<AnimatorLayer> _layers = [];

    /// <summary>Was switched off since the current step began.</summary>
    internal bool IsStopped { get; private set; }

    public float Speed { get; set; } = 1;

    /// <summary>What the first layer plays.</summary>
    public string? StateName => _layers.Count > 0 ? _layers[0].Now?.Name : null;

    /// <summary>Seconds of the clip that the first layer plays.</summary>
    public float StateLength => _layers.Count > 0 ? _layers[0].Now?.Clip.Length ?? 0 : 0;

    /// <summary>How much of its clip the first layer has played, from 0 to 1.</summary>
    public float StateShare => StateLength > 0 ? _layers[0].Time / StateLength : 0;

    /// <summary>Seconds of the clip that the first layer begins with.</summary>
    public float FirstClipLength => _layers.Count > 0 ? _layers[0].First.Clip.Length : 0;

    /// <summary>The parameter's number, the same in every run.</summary>
    public static int Id(string parameter)
    {
        uint hash = 2166136261;
        foreach (char letter in parameter) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    /// <summary>Adds a layer: states of which one plays at a time, the first one first. All layers read the same parameters.</summary>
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

    /// <summary>Stays pulled until a state follows it.</summary>
    public void Trigger(string parameter) => Find(parameter).Set(1);
    public void Trigger(int parameter) => Find(parameter).Set(1);

    public void ClearTrigger(string trigger) => Find(trigger).Set(0);
    public void ClearTrigger(int trigger) => Find(trigger).Set(0);

    public bool Is(string parameter) => Find(parameter).Now != 0;
    public float Value(string parameter) => Find(parameter).Now;

    /// <summary>Goes to a state and shows it at once.</summary>
    /// <param name="state">Looked for in all layers.</param>
    /// <param name="at">Share of its clip, from 0 to 1.</param>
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

    /// <summary>Moves on by any time at once: no call is lost or comes twice.</summary>
    public void Advance(float seconds)
    {
        IsStopped = false;
        for (int i = 0; i < _layers.Count && !IsStopped; i++) _layers[i].Advance(seconds * Speed);
        foreach (var value in _values) value.EndTurn();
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
