namespace Tests;

/// <summary>A component that logs each call of its hooks, for example as "a.created".</summary>
public sealed class Probe(string id, List<string> log) : Component
{
    /// <summary>An action that runs after each call of a hook. The argument is the name of the hook, such as "created".</summary>
    public Action<string>? Also { get; set; }

    void LogHook(string hook)
    {
        log.Add(id + "." + hook);
        Also?.Invoke(hook);
    }

    protected internal override void OnCreated() => LogHook("created");
    protected internal override void OnEnabled() => LogHook("enabled");
    protected internal override void OnStarted() => LogHook("started");
    protected internal override void OnFrame() => LogHook("frame");
    protected internal override void OnLateFrame() => LogHook("late");
    protected internal override void OnDisabled() => LogHook("disabled");
    protected internal override void OnDestroyed() => LogHook("destroyed");
    protected internal override void OnPause(bool paused) => LogHook(paused ? "paused" : "resumed");
    protected internal override void OnFocus(bool focused) => LogHook(focused ? "focused" : "unfocused");
    protected internal override void OnQuit() => LogHook("quit");
    protected internal override void OnParentChanged() => LogHook("moved");
}
