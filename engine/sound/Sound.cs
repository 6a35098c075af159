namespace Engine;

/// <summary>Plays short sounds. They also count as playing if the computer has no sound device.</summary>
public static class Sound
{
    /// <summary>
    /// How long the sound device stays open after both sounds and music were muted. Adverts mute them, too, and if the device closed at
    /// once, the sounds after an advert would be late.
    /// </summary>
    const float MaxMutedSeconds = 60;

    sealed class State
    {
        public readonly Speaker? Speaker = Run.Current.Options.IsInteractive ? new() : null;
        public readonly List<Playback> Playing = [];
        public readonly Random PitchRandom = new(1); // separate from Chance, because sounds must not change the random events of the game
        public Action<Playback>? Played;
        public bool Muted;
        public float MutedSeconds;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>Whether all sounds except the music are silent.</summary>
    public static bool Muted
    {
        get => ThisRun.Value.Muted;
        set => ThisRun.Value.Muted = value;
    }

    /// <summary>Dispatched for each sound that the game plays, except music, even if sounds are muted.</summary>
    public static event Action<Playback> Played
    {
        add => ThisRun.Value.Played += value;
        remove => ThisRun.Value.Played -= value;
    }

    /// <summary>
    /// Whether the sound device has to be open. False if sounds and music have been muted for a while, because an open device keeps the
    /// computer awake.
    /// </summary>
    internal static bool NeedsDevice => ThisRun.Value.MutedSeconds <= MaxMutedSeconds;

    /// <summary>The factor by which sounds lower the volume of the music at the moment: 1 for normal volume, 0 for silence.</summary>
    internal static float MusicVolume
    {
        get
        {
            float volume = 1;
            foreach (var playback in ThisRun.Value.Playing)
                if (playback.HasBegun) volume = Math.Min(volume, playback.MusicVolume);
            return volume;
        }
    }

    /// <summary>
    /// Plays a sound. The same clip can play several times at once, but if it is started several times in the same frame, with the same
    /// delay, it is heard only once, at the highest volume.
    /// </summary>
    /// <param name="music">The factor for the volume of the music while the sound plays; 0 for silence.</param>
    /// <returns>The playback, or null if there is no clip or its file cannot be read.</returns>
    public static Playback? Play(SoundClip? clip, float volume = 1, float pitch = 1, float delay = 0, bool loop = false, float music = 1)
    {
        if (clip == null || SoundFile.Of(clip) == null) return null;
        var state = ThisRun.Value;
        pitch *= 1 + clip.PitchVariation * (2 * state.PitchRandom.NextSingle() - 1);
        // Together, equal sounds would be loud and distorted. Loops stay independent, because each of them can be stopped.
        if (!loop && state.Playing.Find(other => other.IsNew && !other.Loops && other.Clip == clip && other.Delay == delay) is { } equal)
            (equal.Volume, volume) = (Math.Max(equal.Volume, volume), 0);
        var playback = new Playback(clip, volume, pitch, delay, loop, music);
        state.Playing.Add(playback);
        state.Played?.Invoke(playback);
        playback.Advance(0, state.Muted, state.Speaker);
        return playback;
    }

    /// <summary>
    /// Returns the size of the file that <see cref="Load"/> reads, in bytes; 0 for songs, which are decoded while they play.
    /// </summary>
    public static long BytesToLoad(SoundClip clip) => SoundFile.Of(clip) is { IsStreamed: false } file ? file.Bytes : 0;

    /// <summary>
    /// Decodes a short sound on another thread. Does nothing for songs, and in a run without sound. A sound that cannot be decoded is only
    /// logged.
    /// </summary>
    public static Task Load(SoundClip clip) =>
        SoundFile.Of(clip) is { IsStreamed: false } file && ThisRun.Value.Speaker is { } speaker ? speaker.Load(file) : Task.CompletedTask;

    internal static void Step()
    {
        var state = ThisRun.Value;
        state.MutedSeconds = state.Muted && Music.Muted ? state.MutedSeconds + Run.Clock.UnscaledDelta : 0;
        // If the game is paused, this is the last frame until it is resumed, so the sounds must be paused now. While the device is
        // not needed, they are paused in each frame. Otherwise, the sounds of the last second would all begin at once when it opens.
        if (Run.Current.IsPaused || !NeedsDevice || state.Speaker is { IsStuck: true })
        {
            foreach (var playback in state.Playing) playback.Pause();
            Music.Pause();
            state.Speaker?.Close();
        }
        else state.Speaker?.Open();
        for (int i = state.Playing.Count - 1; i >= 0; i--)
        {
            var playback = state.Playing[i];
            if (playback.IsPlaying) playback.Advance(Run.Clock.UnscaledDelta, state.Muted, state.Speaker);
            if (!playback.IsPlaying) state.Playing.RemoveAt(i);
        }
        Music.Step(Run.Clock.UnscaledDelta, state.Speaker);
    }

    internal static void End() => ThisRun.Value.Speaker?.Dispose();
}
