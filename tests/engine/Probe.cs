namespace Tests;

/// <summary>Writes down every hook that it hears.</summary>
public sealed class Probe(string id, List<string> log) : Component
{
    /// <summary>What a hook does besides.</summary>
    public Action<string>? Also { get; set; }

    void Say(string what)
    {
        log.Add(id + "." + what);
        Also?.Invoke(what);
    }

    protected internal override void OnCreated() => Say("created");
    protected internal override void OnEnabled() => Say("enabled");
    protected internal override void OnStarted() => Say("started");
    protected internal override void OnFrame() => Say("frame");
    protected internal override void OnLateFrame() => Say("late");
    protected internal override void OnDisabled() => Say("disabled");
    protected internal override void OnDestroyed() => Say("destroyed");
    protected internal override void OnPause(bool paused) => Say(paused ? "paused" : "resumed");
    protected internal override void OnFocus(bool focused) => Say(focused ? "focused" : "unfocused");
    protected internal override void OnQuit() => Say("quit");
    protected internal override void OnParentChanged() => Say("moved");
}
