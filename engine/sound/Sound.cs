namespace Engine;

/// <summary>A short sound by its name.</summary>
public sealed class SoundClip(string name)
{
    public string Name => name;
}

public static class Sound
{
    /// <summary>No clip, no sound.</summary>
    public static void Play(SoundClip? clip, float volume = 1, float pitch = 1, float delay = 0, bool loop = false) { }
}
