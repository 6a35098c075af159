namespace Engine;

/// <summary>Plays a list of songs again and again, and fades from one to the next. A single song repeats without a gap.</summary>
public static class Music
{
    /// <summary>How long the music takes to fade from full volume to silence when a sound lowers it, and to fade back afterwards.</summary>
    const float LoweringSeconds = 0.25f;

    sealed class State
    {
        public SoundClip[] Songs = [];
        public int Index;
        public SongPlayback? Current;
        public readonly List<SongPlayback> FadingOut = [];
        public float Volume = 1, FadeSeconds = 0.5f, SoundFactor = 1;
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

    /// <summary>The song that plays or fades in, or null.</summary>
    public static SoundClip? Song => ThisRun.Value.Current?.Clip;

    /// <summary>The current volume of the music: 0 if it is muted, and lower than <see cref="Volume"/> during some sounds.</summary>
    public static float Loudness => ThisRun.Value is { Muted: false } state ? state.Volume * state.SoundFactor : 0;

    /// <summary>
    /// Fades to the first of the songs, or to silence if there are none. If the current song is in the new list, it continues. Songs that
    /// cannot be read are skipped.
    /// </summary>
    public static void Play(IEnumerable<SoundClip> songs)
    {
        var state = ThisRun.Value;
        state.Songs = [.. songs];
        state.Index = Array.IndexOf(state.Songs, Song);
        if (state.Index < 0) BeginNext(state);
    }

    /// <summary>Fades to the next song. Only this one is read, because reading all songs at once would interrupt the game's motion.</summary>
    static void BeginNext(State state)
    {
        if (state.Current != null) state.FadingOut.Add(state.Current);
        var next = Enumerable.Range(state.Index + 1, state.Songs.Length).Select(index => index % state.Songs.Length);
        state.Index = next.FirstOrDefault(index => SoundFile.Of(state.Songs[index]) != null, -1);
        state.Current = state.Index < 0 ? null : new SongPlayback(state.Songs[state.Index]);
    }

    /// <summary>
    /// Stops the music because the game is being paused. The music continues after the pause. To be called before the sound device closes.
    /// </summary>
    internal static void Pause()
    {
        var state = ThisRun.Value;
        state.Current?.Pause();
        foreach (var song in state.FadingOut) song.Pause();
    }

    internal static void Step(float seconds, Speaker? speaker)
    {
        var state = ThisRun.Value;
        float lowering = seconds / LoweringSeconds, fade = state.FadeSeconds > 0 ? seconds / state.FadeSeconds : 1;
        state.SoundFactor += Math.Clamp(Sound.MusicVolume - state.SoundFactor, -lowering, lowering);
        if (state.Current is { } song && song.IsNearEnd(state.FadeSeconds))
        {
            if (state.Songs.Length == 1) song.Repeat();
            else BeginNext(state);
        }
        state.Current?.Advance(seconds, fade, Loudness, speaker);
        for (int i = state.FadingOut.Count - 1; i >= 0; i--)
        {
            state.FadingOut[i].Advance(seconds, -fade, Loudness, speaker);
            if (state.FadingOut[i].IsOver) state.FadingOut.RemoveAt(i);
        }
    }
}
