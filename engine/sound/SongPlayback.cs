namespace Engine;

/// <summary>One playing of a song, with its own way in and out.</summary>
sealed class SongPlayback(SoundClip clip)
{
    readonly SoundFile _file = SoundFile.Of(clip)!;
    double _time;
    float _level;
    Voice? _voice;

    public SoundClip Clip => clip;

    /// <summary>Whether it has faded out.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Whether the next song has to begin, so that the two overlap.</summary>
    public bool IsNearEnd(float fadeSeconds) => _time >= _file.Seconds - Math.Min(fadeSeconds, _file.Seconds / 2);

    /// <summary>Counts anew. The speakers repeat a song by themselves.</summary>
    public void Repeat() => _time -= _file.Seconds;

    /// <param name="fade">How far it fades in this frame: up to 1 when it is the one that plays, else down to 0.</param>
    public void Advance(float seconds, float fade, float volume, Speaker? speaker)
    {
        _time += seconds;
        _level = Math.Clamp(_level + fade, 0, 1);
        IsOver = fade < 0 && _level == 0;
        if (IsOver) _voice?.Stop();
        else (_voice ??= speaker?.Repeat(_file, _time))?.SetVolume(volume * _level);
    }

    /// <summary>To be called before the sound device closes. The song then goes on where it was.</summary>
    public void Pause()
    {
        _voice?.Stop();
        _voice = null;
    }
}
