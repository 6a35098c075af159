namespace Engine;

/// <summary>A song that is playing, and that can fade in and out independently of other songs.</summary>
sealed class SongPlayback(SoundClip clip)
{
    readonly SoundFile _file = SoundFile.Of(clip)!;
    double _time;
    float _level;
    Voice? _voice;

    public SoundClip Clip => clip;

    /// <summary>Whether the song has faded out.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Whether the next song has to begin, so that both songs overlap while they fade.</summary>
    public bool IsNearEnd(float fadeSeconds) => _time >= _file.Seconds - Math.Min(fadeSeconds, _file.Seconds / 2);

    /// <summary>
    /// Subtracts the song's duration from its position, because the <see cref="Voice"/> is about to repeat the song. The position is
    /// negative until the song starts again.
    /// </summary>
    public void Repeat() => _time -= _file.Seconds;

    /// <param name="fade">The change of the song's own volume in this frame, as a fraction; negative if the song fades out.</param>
    public void Advance(float seconds, float fade, float volume, Speaker? speaker)
    {
        _time += seconds;
        _level = Math.Clamp(_level + fade, 0, 1);
        IsOver = fade < 0 && _level == 0;
        if (IsOver) _voice?.Stop();
        else (_voice ??= speaker?.Repeat(_file, _time))?.SetVolume(volume * _level);
    }

    /// <summary>
    /// Stops the song because the game is being paused. After the pause, the song continues from the same position. To be called before the
    /// sound device closes.
    /// </summary>
    public void Pause()
    {
        _voice?.Stop();
        _voice = null;
    }
}
