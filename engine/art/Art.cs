namespace Engine;

/// <summary>The pictures that a scene waits for. Any other is read when it first shows, and the frame waits for it.</summary>
public static class Art
{
    static readonly PerRun<Action<string>?> Missed = new();

    /// <summary>Told the name of each file that cannot be read when its pictures are wanted. They stay clear.</summary>
    public static event Action<string> Missing
    {
        add => Missed.Value += value;
        remove => Missed.Value -= value;
    }

    internal static void ReportMissing(string file, string reason)
    {
        GameLog.Error(reason);
        Run.Post(() => Missed.Value?.Invoke(file));
    }

    /// <param name="set">
    /// As the drawings name it: "loading" for the loading picture, "cars", or "interface"; none for everything but the sets with a folder
    /// in their names, such as "worlds/island". Those come and go with what shows them.
    /// </param>
    public static IEnumerable<Resource> Pages(string? set = null) => Atlas.Shared.Resources(set);

    /// <summary>Reads sets on workers; a routine can wait for it. Nobody sees a game that is not played.</summary>
    /// <param name="isVital">Without them the game cannot be shown; otherwise what is missing stays clear.</param>
    public static Wait Load(IEnumerable<string> sets, bool isVital = false)
    {
        Task[] reading = Run.Current.Options.IsInteractive ? [.. sets.SelectMany(Pages).Select(need => isVital ? need.Require() : need.Load())] : [];
        return Wait.Until(() => reading.All(task => task.IsCompleted));
    }

    /// <summary>For one that comes before the others of its set.</summary>
    public static Wait Load(Sprite? sprite)
    {
        var reading = Run.Current.Options.IsInteractive && sprite?.Texture is PictureTexture page ? page.Load() : Task.CompletedTask;
        return Wait.Until(() => reading.IsCompleted);
    }

    /// <summary>Takes a set off the graphics card. What is shown of it later is read again.</summary>
    public static void Unload(string set) => Atlas.Shared.Unload(set);
}
