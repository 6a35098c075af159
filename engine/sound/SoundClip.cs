namespace Engine;

/// <summary>A sound or song, by the name of its file in the folder "sound", without the extension. It contains no audio data.</summary>
public sealed record SoundClip(string Name)
{
    /// <summary>
    /// The volume of a short sound in relation to other sounds. <see cref="Sound.Play"/> can lower it further. Songs ignore it.
    /// </summary>
    public float Volume { get; init; } = 1;

    /// <summary>The largest random change of the pitch, as a fraction. The changes make a frequent sound less tiring.</summary>
    public float PitchVariation { get; init; }
}
