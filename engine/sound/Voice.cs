using Raylib_cs;

namespace Engine;

/// <summary>One thing that comes out of the speakers.</summary>
class Voice(AudioStream stream)
{
    float _volume = 1;

    public bool IsPlaying => Raylib.IsAudioStreamPlaying(stream);

    public void Begin(float pitch)
    {
        Raylib.SetAudioStreamPitch(stream, pitch);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Called in every frame, and does something when it has to.</summary>
    public void SetVolume(float volume)
    {
        if (_volume != volume) Raylib.SetAudioStreamVolume(stream, volume);
        _volume = volume;
    }

    public virtual void Stop() => Raylib.StopAudioStream(stream);
}
