namespace Content;

/// <summary>The pictures of one world, by their names in its folder. They are read when the world is shown, and go with it.</summary>
public sealed record WorldArt(string World)
{
    public static readonly WorldArt Home = new("island");

    /// <summary>For whoever reads them and gives them back.</summary>
    public string Set => "worlds/" + World;

    public Sprite this[string picture] => Sprite.Of($"{Set}/{picture}");
}
