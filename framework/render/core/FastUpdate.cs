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

    static readonly PerRun<Steps> ThisRun = new(static () => new());

    public static void AddOnBeforeUpdate(Action callback) => Ready().Before += callback;
    public static void AddOnUpdate(Action callback) => Ready().During += callback;
    public static void AddOnAfterUpdate(Action callback) => Ready().After += callback;

    public static void RemoveOnBeforeUpdate(Action callback) => ThisRun.Value.Before -= callback;
    public static void RemoveOnUpdate(Action callback) => ThisRun.Value.During -= callback;
    public static void RemoveOnAfterUpdate(Action callback) => ThisRun.Value.After -= callback;

    /// <summary>Puts a new host into the game, which outlives all scenes.</summary>
    public static void Inicilize()
    {
        var host = ThisRun.Value.Host = new();
        Scenes.KeepAcrossScenes(new SceneObject("~FastUpdate") { host });
    }

    public static void UpdateFromHost()
    {
        var steps = ThisRun.Value;
        Take(steps.Before);
        Take(steps.During);
        Take(steps.After);
    }

    static void Take(Action? steps)
    {
        foreach (var step in Delegate.EnumerateInvocationList(steps)) SafeCall.Invoke(step, "frame");
    }

    static Steps Ready()
    {
        if (ThisRun.Value.Host == null) Inicilize();
        return ThisRun.Value;
    }
}

/// <summary>Brings the frames to <see cref="FastUpdate"/>.</summary>
public sealed class FastUpdateHost : Component
{
    protected override void OnFrame() => FastUpdate.UpdateFromHost();
}
