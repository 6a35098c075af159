namespace Engine;

/// <summary>Loads and unloads textures. A texture that is not loaded before its first use delays the frame that shows it.</summary>
public static class Art
{
    static readonly PerRun<Action<string>?> Listeners = new();

    /// <summary>
    /// Dispatched with the name of a texture file or sprite list that is needed, but cannot be read. Its sprites stay transparent.
    /// </summary>
    public static event Action<string> Missing
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    internal static void ReportMissing(string file, string reason)
    {
        GameLog.Error(reason);
        Run.Post(() => Listeners.Value?.Invoke(file));
    }

    /// <param name="set">The name of a set of textures, such as "interface". Null for all sets without a slash in their names; the others,
    /// such as "worlds/island", are loaded separately.</param>
    public static IEnumerable<Resource> Pages(string? set = null) => Atlas.Shared.Resources(set);

    /// <summary>Loads sets of textures on worker threads. A routine can yield the result to wait for them.</summary>
    /// <param name="isVital">Whether the game stops with an error if a texture is missing. Otherwise its sprites stay transparent.</param>
    public static Wait Load(IEnumerable<string> sets, bool isVital = false)
    {
        Task[] reading = [.. sets.SelectMany(Pages).Select(page => isVital ? page.Require() : Resource.LoadForPlayer(page.Load))];
        return Wait.Until(() => reading.All(task => task.IsCompleted));
    }

    /// <summary>Loads only the texture with this sprite, for sprites that are shown before the rest of their set.</summary>
    public static Wait Load(Sprite? sprite)
    {
        var reading = sprite?.Texture is PictureTexture page ? Resource.LoadForPlayer(page.Load) : Task.CompletedTask;
        return Wait.Until(() => reading.IsCompleted);
    }

    /// <summary>Removes a set of textures from memory. A texture that is needed later is loaded again.</summary>
    public static void Unload(string set) => Atlas.Shared.Unload(set);
}
