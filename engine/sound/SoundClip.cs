namespace Engine;

/// <summary>A sound or a song by the name of its file in the folder sound. It holds no data, so it can be kept anywhere.</summary>
public sealed record SoundClip(string Name)
{
    /// <summary>How loud it is beside the others. A call that plays it may ask for less of that.</summary>
    public float Volume { get; init; } = 1;

    /// <summary>The share by which it may be higher or lower each time, so that it does not tire the ear.</summary>
    public float Wander { get; init; }
}
