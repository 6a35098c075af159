namespace Engine;

/// <summary>The pictures that a scene waits for. Any other is read when it first shows, and the frame waits for it.</summary>
public static class Art
{
    /// <param name="set">As the drawings name it: "loading" for the loading picture, "cars", or "interface"; none for everything.</param>
    public static IEnumerable<Need> Pages(string? set = null) => Atlas.Shared.Needs(set);
}
