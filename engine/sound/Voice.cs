using Raylib_cs;

namespace Engine;

/// <summary>One playable instance of a sound on the sound device. A sound that plays several times at once needs several voices.</summary>
class Voice(AudioStream stream)
{
    float _volume = 1;

    public bool IsPlaying => Raylib.IsAudioStreamPlaying(stream);

    public void Begin(float pitch)
    {
        Raylib.SetAudioStreamPitch(stream, pitch);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Sets the volume. Can be called in every frame, because nothing happens if the volume stays the same.</summary>
    public void SetVolume(float volume)
    {
        if (_volume != volume) Raylib.SetAudioStreamVolume(stream, volume);
        _volume = volume;
    }

    public virtual void Stop() => Raylib.StopAudioStream(stream);
}
