namespace Engine;

/// <summary>One playing of a short sound, as it was asked for.</summary>
public sealed class Playback(SoundClip clip, float volume, float pitch, float delay, bool loops, float musicVolume)
{
    readonly SoundFile _file = SoundFile.Of(clip)!;
    double _time;
    Voice? _voice;

    public SoundClip Clip => clip;
    public float Volume => volume;
    public float Pitch => pitch;
    public float Delay => delay;
    public bool Loops => loops;

    /// <summary>How loud the music is meanwhile.</summary>
    public float MusicVolume => musicVolume;

    /// <summary>From the call to the end of the sound, the delay included.</summary>
    public bool IsPlaying { get; private set; } = true;

    internal bool HasBegun => _time >= delay;

    public void Stop()
    {
        IsPlaying = false;
        _voice?.Stop();
        _voice = null;
    }

    /// <summary>
    /// To be called before the sound device closes. A loop goes on after the pause, and a delayed sound still begins; any other one ends.
    /// </summary>
    internal void Pause()
    {
        IsPlaying &= loops || !HasBegun;
        _voice?.Stop();
        _voice = null;
    }

    internal void Advance(float seconds, bool muted, Speaker? speaker)
    {
        _time += seconds;
        if (!loops && _time >= delay + _file.Seconds / pitch)
        {
            IsPlaying = false;
            _voice = null; // a little late, it ends by itself and may serve the next sound
        }
        else if (HasBegun)
        {
            _voice ??= loops ? speaker?.Repeat(_file, (_time - delay) * pitch, pitch) : speaker?.Play(_file, pitch);
            _voice?.SetVolume(muted ? 0 : clip.Volume * volume);
        }
    }
}
