namespace Game;

/// <summary>A song, and how the credits name it.</summary>
public sealed class AttributedSong : DataAsset
{
    public required SoundClip SongAudioClip { get; init; }

    /// <summary>Without it the credits leave the song out.</summary>
    public TermSelector? AuthorAttribution { get; init; }
    public AttributionLicense? LicenseAttribution { get; init; }
}

/// <summary>On what terms songs may be played. Several can share one.</summary>
public sealed class AttributionLicense : DataAsset
{
    public required TermSelector Attribution { get; init; }
}
