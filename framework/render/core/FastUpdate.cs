namespace Framework;

/// <summary>
/// Lets all that moves by itself take a step in every frame, in three rounds: who was added first comes first in each. What is added or removed
/// meanwhile counts from the next round on.
/// </summary>
public static class FastUpdate
{
    sealed class Steps
    {
        public FastUpdateHost? Host;
        public Action? Before, During, After;
    }

    static readonly PerRun<Steps> Here = new(static () => new());

    public static void AddOnBeforeUpdate(Action callback) => Ready().Before += callback;
    public static void AddOnUpdate(Action callback) => Ready().During += callback;
    public static void AddOnAfterUpdate(Action callback) => Ready().After += callback;

    public static void RemoveOnBeforeUpdate(Action callback) => Here.Value.Before -= callback;
    public static void RemoveOnUpdate(Action callback) => Here.Value.During -= callback;
    public static void RemoveOnAfterUpdate(Action callback) => Here.Value.After -= callback;

    /// <summary>Puts a new host into the game, which outlives all scenes.</summary>
    public static void Inicilize()
    {
        var host = Here.Value.Host = new();
        Scenes.Keep(new SceneObject("~FastUpdate") { host });
    }

    public static void UpdateFromHost()
    {
        var steps = Here.Value;
        Take(steps.Before);
        Take(steps.During);
        Take(steps.After);
    }

    static void Take(Action? steps)
    {
        foreach (var step in Delegate.EnumerateInvocationList(steps)) Guard.Call(step, "frame");
    }

    static Steps Ready()
    {
        if (Here.Value.Host == null) Inicilize();
        return Here.Value;
    }
}

/// <summary>Brings the frames to <see cref="FastUpdate"/>.</summary>
public sealed class FastUpdateHost : Component
{
    protected override void OnFrame() => FastUpdate.UpdateFromHost();
}
