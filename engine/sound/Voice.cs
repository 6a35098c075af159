using Raylib_cs;

namespace Engine;

/// <summary>One thing that comes out of the speakers.</summary>
class Voice(AudioStream stream)
{
    float _volume = 1;
    bool _isPaused;

    public bool IsPlaying => Raylib.IsAudioStreamPlaying(stream);

    public void Begin(float pitch)
    {
        Raylib.SetAudioStreamPitch(stream, pitch);
        Raylib.PlayAudioStream(stream);
    }

    /// <summary>Called in every frame, and does something when it has to.</summary>
    public void Set(float volume, bool isPaused)
    {
        if (_volume != volume) Raylib.SetAudioStreamVolume(stream, volume);
        if (_isPaused != isPaused && isPaused) Raylib.PauseAudioStream(stream);
        if (_isPaused != isPaused && !isPaused) Raylib.ResumeAudioStream(stream);
        (_volume, _isPaused) = (volume, isPaused);
    }

    public virtual void Stop() => Raylib.StopAudioStream(stream);
}
