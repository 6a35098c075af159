namespace Content;

/// <summary>
/// The sprites in one folder of content/art/worlds, by their file names. Most of them are loaded when they are needed, and unloaded
/// afterwards.
/// </summary>
public sealed record WorldArt(string World)
{
    public static readonly WorldArt Home = new("island");

    /// <summary>The name of the world's set of textures, which are loaded and unloaded together.</summary>
    public string Set => "worlds/" + World;

    public Sprite this[string picture] => Sprite.Of($"{Set}/{picture}");
}
