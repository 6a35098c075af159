namespace Engine;

/// <summary>Short sounds. They run on the run's clock, whether the machine can make them heard or not.</summary>
public static class Sound
{
    sealed class State
    {
        public readonly Speaker? Speaker = Run.Current.Options.IsInteractive ? new() : null;
        public readonly List<Playback> Playing = [];
        public readonly Random Dice = new(1); // not the run's own chance: what happens must not depend on what is heard
        public Action<Playback>? Played;
        public bool Muted;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    /// <summary>Silences all but the music.</summary>
    public static bool Muted
    {
        get => ThisRun.Value.Muted;
        set => ThisRun.Value.Muted = value;
    }

    /// <summary>Told of each sound that the game asks for, muted or not.</summary>
    public static event Action<Playback> Played
    {
        add => ThisRun.Value.Played += value;
        remove => ThisRun.Value.Played -= value;
    }

    /// <summary>What the sounds that are heard now leave of the music.</summary>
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

    /// <summary>No clip, no sound. The same clip may play several times at once.</summary>
    /// <param name="music">How loud the music is meanwhile.</param>
    public static Playback? Play(SoundClip? clip, float volume = 1, float pitch = 1, float delay = 0, bool loop = false, float music = 1)
    {
        if (clip == null || SoundFile.Of(clip) == null) return null;
        var state = ThisRun.Value;
        pitch *= 1 + clip.Wander * (2 * state.Dice.NextSingle() - 1);
        var playback = new Playback(clip, volume, pitch, delay, loop, music);
        state.Playing.Add(playback);
        state.Played?.Invoke(playback);
        playback.Advance(0, state.Muted, state.Speaker);
        return playback;
    }

    /// <summary>How much <see cref="Load"/> has to read; nothing for songs, which are decoded while they play.</summary>
    public static long BytesToLoad(SoundClip clip) => SoundFile.Of(clip) is { IsStreamed: false } file ? file.Bytes : 0;

    /// <summary>Decodes a short sound on a worker, if it can be heard at all. Ends also when that fails, which is logged.</summary>
    public static Task Load(SoundClip clip) =>
        SoundFile.Of(clip) is { IsStreamed: false } file && ThisRun.Value.Speaker is { } speaker ? speaker.Load(file) : Task.CompletedTask;

    internal static void Step()
    {
        var state = ThisRun.Value;
        if (Run.Current.IsPaused) // the last frame before the pause
        {
            foreach (var playback in state.Playing) playback.Pause();
            Music.Pause();
            state.Speaker?.Close();
            return;
        }
        state.Speaker?.Open();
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
