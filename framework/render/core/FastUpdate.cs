namespace Framework;

/// <summary>
/// Calls registered callbacks in each frame, in three phases. Within a phase, they are called in the order of their registration. Adding or
/// removing a callback during a phase takes effect from the next phase on.
/// </summary>
public static class FastUpdate
{
    sealed class Steps
    {
        public FastUpdateHost? Host;
        public Action? Before, During, After;
    }

    static readonly PerRun<Steps> ThisRun = new(static () => new());

    public static void AddOnBeforeUpdate(Action callback) => GetWithHost().Before += callback;
    public static void AddOnUpdate(Action callback) => GetWithHost().During += callback;
    public static void AddOnAfterUpdate(Action callback) => GetWithHost().After += callback;

    public static void RemoveOnBeforeUpdate(Action callback) => ThisRun.Value.Before -= callback;
    public static void RemoveOnUpdate(Action callback) => ThisRun.Value.During -= callback;
    public static void RemoveOnAfterUpdate(Action callback) => ThisRun.Value.After -= callback;

    /// <summary>Creates the object that calls <see cref="UpdateFromHost"/> in each frame and is kept across scenes.</summary>
    public static void Inicilize()
    {
        var host = ThisRun.Value.Host = new();
        Scenes.KeepAcrossScenes(new SceneObject("~FastUpdate") { host });
    }

    public static void UpdateFromHost()
    {
        var steps = ThisRun.Value;
        Call(steps.Before);
        Call(steps.During);
        Call(steps.After);
    }

    static void Call(Action? steps)
    {
        foreach (var step in Delegate.EnumerateInvocationList(steps)) SafeCall.Invoke(step, "frame");
    }

    static Steps GetWithHost()
    {
        if (ThisRun.Value.Host == null) Inicilize();
        return ThisRun.Value;
    }
}

/// <summary>Calls <see cref="FastUpdate"/> in each frame.</summary>
public sealed class FastUpdateHost : Component
{
    protected override void OnFrame() => FastUpdate.UpdateFromHost();
}
