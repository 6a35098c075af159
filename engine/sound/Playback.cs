namespace Engine;

/// <summary>A short sound that was started by <see cref="Sound.Play"/>.</summary>
public sealed class Playback(SoundClip clip, float volume, float pitch, float delay, bool loops, float musicVolume)
{
    readonly SoundFile _file = SoundFile.Of(clip)!;
    double _time;
    Voice? _voice;

    public SoundClip Clip => clip;

    /// <summary>
    /// The factor for the volume of the clip. 0 if an equal sound that was started in the same frame is heard instead of this one.
    /// </summary>
    public float Volume { get; internal set; } = volume;
    public float Pitch => pitch;
    public float Delay => delay;
    public bool Loops => loops;

    /// <summary>The factor for the volume of the music while this sound plays; 0 for silence.</summary>
    public float MusicVolume => musicVolume;

    /// <summary>Whether the sound has not ended yet. Also true during the delay before it begins.</summary>
    public bool IsPlaying { get; private set; } = true;

    internal bool HasBegun => _time >= delay;

    /// <summary>Whether the sound was started in this frame and is not stopped.</summary>
    internal bool IsNew => IsPlaying && _time == 0;

    public void Stop()
    {
        IsPlaying = false;
        _voice?.Stop();
        _voice = null;
    }

    /// <summary>
    /// Stops the sound when the game is paused. After the pause, a loop continues, and a sound whose delay is not over still begins. Other
    /// sounds do not continue. To be called before the sound device closes.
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
            _voice = null; // not stopped, because the sound device is still playing the end of the sound
        }
        else if (HasBegun && Volume > 0)
        {
            _voice ??= loops ? speaker?.Repeat(_file, (_time - delay) * pitch, pitch) : speaker?.Play(_file, pitch);
            _voice?.SetVolume(muted ? 0 : clip.Volume * Volume);
        }
    }
}
