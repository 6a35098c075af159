namespace Engine;

/// <summary>One playing of a short sound.</summary>
public sealed class Playback
{
    public required SoundClip Clip { get; init; }
    public required float Volume { get; init; }
    public required float Pitch { get; init; }
    public required float Delay { get; init; }
    public required bool Loops { get; init; }

    /// <summary>How loud the music is meanwhile.</summary>
    public required float MusicVolume { get; init; }

    /// <summary>Until its end, the delay included.</summary>
    public bool IsPlaying { get; private set; } = true;

    internal float Time { get; set; }
    internal float Length { get; init; }
    internal bool IsHeard => IsPlaying && Time >= Delay;

    public void Stop() => IsPlaying = false;
}
