namespace Game;

/// <summary>A song, and how the credits name it.</summary>
public sealed class AttributedSong : DataAsset
{
    public required SoundClip SongAudioClip { get; init; }

    /// <summary>The text in the credits; null if they do not mention the song.</summary>
    public TermSelector? AuthorAttribution { get; init; }
    public AttributionLicense? LicenseAttribution { get; init; }
}

/// <summary>The licence of a song, as the credits name it. Several songs can have the same licence.</summary>
public sealed class AttributionLicense : DataAsset
{
    public required TermSelector Attribution { get; init; }
}
