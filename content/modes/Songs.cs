namespace Content;

public static class Songs
{
    static readonly Asset<AttributionLicense> Own = new(() => new() { Attribution = "credits.own" });

    public static readonly Asset<AttributedSong> Calm = new(() => Song("calm"));
    public static readonly Asset<AttributedSong> Morning = new(() => Song("morning"));
    public static readonly Asset<AttributedSong> Evening = new(() => Song("evening"));
    public static readonly Asset<AttributedSong> Turbo = new(() => Song("turbo"));

    /// <summary>The song of an event's world.</summary>
    public static AttributedSong Of(WorldArt art) => Song(art.World);

    /// <summary>Returns the song with this name. The name of its sound file and the key of its title contain this name.</summary>
    static AttributedSong Song(string name) =>
        new() { SongAudioClip = new("music-" + name), AuthorAttribution = "song." + name, LicenseAttribution = Own };
}
