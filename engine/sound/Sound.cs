namespace Engine;

/// <summary>Short sounds. They run on the run's clock, whether the machine can make them heard or not.</summary>
public static class Sound
{
    sealed class State
    {
        public readonly List<Playback> Playing = [];
        public Action<Playback>? Played;
        public bool Muted;
    }

    static readonly PerRun<State> Here = new(() => new());

    /// <summary>Every sound and song that the game has.</summary>
    public static IReadOnlyList<SoundClip> All => SoundFile.All;

    /// <summary>Songs are not meant: see <see cref="Music.Muted"/>.</summary>
    public static bool Muted
    {
        get => Here.Value.Muted;
        set => Here.Value.Muted = value;
    }

    /// <summary>Told of each sound that the game asks for, muted or not.</summary>
    public static event Action<Playback> Played
    {
        add => Here.Value.Played += value;
        remove => Here.Value.Played -= value;
    }

    /// <summary>No clip, no sound. The same clip may play several times at once.</summary>
    /// <param name="music">How loud the music is meanwhile.</param>
    public static Playback? Play(SoundClip? clip, float volume = 1, float pitch = 1, float delay = 0, bool loop = false, float music = 1)
    {
        if (clip == null || SoundFile.Of(clip) is not { } file) return null;
        var playback = new Playback
        {
            Clip = clip,
            Volume = volume,
            Pitch = pitch,
            Delay = delay,
            Loops = loop,
            MusicVolume = music,
            Length = file.Seconds / pitch,
        };
        Here.Value.Playing.Add(playback);
        Here.Value.Played?.Invoke(playback);
        return playback;
    }

    /// <summary>How much <see cref="Load"/> has to read; nothing for songs, which are decoded while they play.</summary>
    public static long BytesToLoad(SoundClip clip) => SoundFile.Of(clip) is { IsStreamed: false } file ? file.Bytes : 0;

    /// <summary>Decodes a clip on a worker thread. One that cannot be read is logged, and the task ends all the same.</summary>
    public static Task Load(SoundClip clip) => Task.Run(() => SoundFile.Of(clip));
}
