namespace Content;

/// <summary>The sprites of one world, by their file names. They are loaded when the world is shown, and unloaded afterwards.</summary>
public sealed record WorldArt(string World)
{
    public static readonly WorldArt Home = new("island");

    /// <summary>The name of the world's set of sprites, by which they are loaded and unloaded together.</summary>
    public string Set => "worlds/" + World;

    public Sprite this[string picture] => Sprite.Of($"{Set}/{picture}");
}
