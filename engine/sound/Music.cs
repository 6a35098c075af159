namespace Engine;

/// <summary>A list of songs that starts over, fading from one to the next. A single song repeats without a seam.</summary>
public static class Music
{
    /// <summary>Until the music is as low as a sound wants it, and until it is back.</summary>
    const float LoweringSeconds = 0.25f;

    sealed class State
    {
        public SoundClip[] Songs = [];
        public int Place;
        public SongPlayback? Now;
        public readonly List<SongPlayback> Leaving = [];
        public float Volume = 1, FadeSeconds = 0.5f, Lowered = 1;
        public bool Muted;
    }

    static readonly PerRun<State> ThisRun = new(() => new());

    public static float Volume
    {
        get => ThisRun.Value.Volume;
        set => ThisRun.Value.Volume = value;
    }

    public static bool Muted
    {
        get => ThisRun.Value.Muted;
        set => ThisRun.Value.Muted = value;
    }

    /// <summary>The one that plays or fades in.</summary>
    public static SoundClip? Song => ThisRun.Value.Now?.Clip;

    /// <summary>How loud it is now, after all that lowers it.</summary>
    public static float Loudness => ThisRun.Value is { Muted: false } state ? state.Volume * state.Lowered : 0;

    /// <summary>Fades to the first of these songs; without any the music ends. A song that is on the new list too plays on.</summary>
    public static void Play(IEnumerable<SoundClip> songs)
    {
        var state = ThisRun.Value;
        state.Songs = [.. songs.Where(song => SoundFile.Of(song) != null)];
        state.Place = Array.IndexOf(state.Songs, Song);
        if (state.Place < 0) Begin(state, index: 0);
    }

    static void Begin(State state, int index)
    {
        if (state.Now != null) state.Leaving.Add(state.Now);
        state.Place = index;
        state.Now = index < state.Songs.Length ? new SongPlayback(state.Songs[index]) : null;
    }

    /// <summary>To be called before the sound device closes.</summary>
    internal static void Pause()
    {
        var state = ThisRun.Value;
        state.Now?.Pause();
        foreach (var song in state.Leaving) song.Pause();
    }

    internal static void Step(float seconds, Speaker? speaker)
    {
        var state = ThisRun.Value;
        float lowering = seconds / LoweringSeconds, fade = state.FadeSeconds > 0 ? seconds / state.FadeSeconds : 1;
        state.Lowered += Math.Clamp(Sound.MusicVolume - state.Lowered, -lowering, lowering);
        if (state.Now is { } song && song.IsNearEnd(state.FadeSeconds))
        {
            if (state.Songs.Length == 1) song.Repeat();
            else Begin(state, (state.Place + 1) % state.Songs.Length);
        }
        state.Now?.Advance(seconds, fade, Loudness, speaker);
        for (int i = state.Leaving.Count - 1; i >= 0; i--)
        {
            state.Leaving[i].Advance(seconds, -fade, Loudness, speaker);
            if (state.Leaving[i].IsOver) state.Leaving.RemoveAt(i);
        }
    }
}
