using Engine;
using Game.Visuals.Skins;

namespace Content.Modes;

public static class Songs
{
    static readonly Asset<AttributionLicense> Own = new(() => new() { Attribution = "credits.own" });

    public static readonly Asset<AttributedSong> Calm = new(() => Song("music-calm", "song.calm"));
    public static readonly Asset<AttributedSong> Turbo = new(() => Song("music-turbo", "song.turbo"));

    public static AttributedSong Song(string file, string title) =>
        new() { SongAudioClip = new(file), AuthorAttribution = title, LicenseAttribution = Own };
}
